import { DatabaseSync, type SQLInputValue } from 'node:sqlite'
import { memoize } from 'es-toolkit/function'

/** The one SQLite file. Whoever needs a table creates it with `define` when the back end starts. */
export class Database {
  private readonly sqlite: DatabaseSync
  private readonly prepare = memoize((sql: string) => this.sqlite.prepare(sql))
  private readonly news: (() => void)[] = []

  constructor(file: string) {
    this.sqlite = new DatabaseSync(file)
    // What was committed survives a killed process.
    this.sqlite.exec('PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL')
  }

  define(schema: string): void {
    this.sqlite.exec(schema)
  }

  run(sql: string, ...values: SQLInputValue[]): void {
    this.prepare(sql).run(...values)
  }

  get<Row>(sql: string, ...values: SQLInputValue[]): Row | undefined {
    return this.prepare(sql).get(...values) as Row | undefined
  }

  all<Row>(sql: string, ...values: SQLInputValue[]): Row[] {
    return this.prepare(sql).all(...values) as Row[]
  }

  /** All of `work` or, when it throws, nothing. It must not wait for anything. Transactions nest. */
  transaction<Result>(work: () => Result): Result {
    const earlierNews = this.news.length
    this.run('SAVEPOINT work')
    try {
      return work()
    } catch (error) {
      this.run('ROLLBACK TO work')
      this.news.length = earlierNews
      throw error
    } finally {
      this.run('RELEASE work')
      if (!this.sqlite.isTransaction) this.spreadNews()
    }
  }

  /** From inside a transaction: runs `tell` once the outermost one is committed, and never if it is not. */
  afterCommit(tell: () => void): void {
    this.news.push(tell)
  }

  private spreadNews() {
    for (let tell = this.news.shift(); tell; tell = this.news.shift()) {
      try {
        tell()
      } catch (error) {
        // The write is done, so its author must not hear of a failure.
        console.error(error)
      }
    }
  }
}
