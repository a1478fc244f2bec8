import type { Region } from '../../Seller'
import type { Database } from '../../storage/Database'
import type { Fields } from './values'

export interface StoredDocument {
  path: string
  /** Missing once the document is deleted: its row stays, for listeners that were away. */
  fields?: Fields
  created: number
  updated: number
}

export interface StoredChange {
  path: string
  before?: Fields
  after?: Fields
}

/** Gives a document's new fields, or nothing to delete it. */
type Put = (path: string, fields: Fields | undefined) => void

type Row = Omit<StoredDocument, 'fields'> & { fields: string | null }

/** The documents of one region as the client's protocol has them, with their clock and news of commits. */
export class DocumentStore {
  private readonly listeners = new Set<(changes: StoredChange[]) => void>()
  private lastTime: number

  constructor(
    readonly database: Database,
    readonly region: Region,
  ) {
    database.define(`
      CREATE TABLE IF NOT EXISTS documents (region TEXT, path TEXT, collection TEXT, fields TEXT,
        created INTEGER, updated INTEGER, PRIMARY KEY (region, path)) WITHOUT ROWID;
      CREATE INDEX IF NOT EXISTS documentsByCollection ON documents (region, collection)`)
    this.lastTime = database.get<{ time: number }>('SELECT max(updated) AS time FROM documents')?.time ?? 0
  }

  /** Never repeats and never goes back. */
  now(): number {
    this.lastTime = Math.max(this.lastTime + 1, Date.now() * 1000)
    return this.lastTime
  }

  read(path: string): StoredDocument | undefined {
    return this.select('path = ?', path)[0]
  }

  readCollection(collection: string): StoredDocument[] {
    return this.select('collection = ?', collection)
  }

  /** Everything below a document, at any depth. */
  readBelow(path: string): StoredDocument[] {
    // "0" is the character after "/".
    return this.select('path > ? AND path < ?', `${path}/`, `${path}0`)
  }

  /** One transaction with one time. */
  commit<Result>(work: (put: Put, time: number) => Result): Result {
    return this.database.transaction(() => {
      const time = this.now()
      const changes: StoredChange[] = []
      const result = work((path, fields) => changes.push(this.put(path, fields, time)), time)
      for (const listener of this.listeners) this.database.afterCommit(() => listener(changes))
      return result
    })
  }

  onCommit(listener: (changes: StoredChange[]) => void): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  private put(path: string, fields: Fields | undefined, time: number): StoredChange {
    const before = this.read(path)
    this.database.run(
      'REPLACE INTO documents VALUES (?, ?, ?, ?, ?, ?)',
      this.region,
      path,
      collectionOf(path),
      fields ? JSON.stringify(fields) : null,
      before?.fields ? before.created : time,
      time,
    )
    return { path, before: before?.fields, after: fields }
  }

  private select(condition: string, ...values: string[]): StoredDocument[] {
    return this.database
      .all<Row>(
        `SELECT path, fields, created, updated FROM documents WHERE region = ? AND ${condition} ORDER BY path`,
        this.region,
        ...values,
      )
      .map((row) => ({ ...row, fields: row.fields === null ? undefined : JSON.parse(row.fields) }))
  }
}

export function collectionOf(path: string): string {
  return path.slice(0, path.lastIndexOf('/'))
}
