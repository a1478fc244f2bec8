import type { Database } from './Database'

export const SELLER_RECORDS_SCHEMA = `CREATE TABLE IF NOT EXISTS sellerRecords (
  kind TEXT, uid TEXT, key TEXT, value TEXT, PRIMARY KEY (kind, uid, key))`

/** JSON values of one kind that a stand-in keeps for each seller. A seller's only value needs no key. */
export class SellerRecords<Value> {
  constructor(
    private readonly database: Database,
    private readonly kind: string,
  ) {}

  get(uid: string, key = ''): Value | undefined {
    return this.select('uid = ? AND key = ?', uid, key)[0]?.value
  }

  /** In the order in which they were first set. */
  list(uid: string): Value[] {
    return this.select('uid = ?', uid).map(({ value }) => value)
  }

  ofAllSellers(): { uid: string; value: Value }[] {
    return this.select('TRUE')
  }

  /** For keys that are unique among all sellers, such as a token or a listing's id. */
  find(key: string): { uid: string; value: Value } | undefined {
    return this.select('key = ?', key)[0]
  }

  set(uid: string, value: Value, key = ''): void {
    this.database.run(
      'INSERT INTO sellerRecords VALUES (?, ?, ?, ?) ON CONFLICT DO UPDATE SET value = excluded.value',
      this.kind,
      uid,
      key,
      JSON.stringify(value),
    )
  }

  delete(uid: string, key = ''): void {
    this.database.run('DELETE FROM sellerRecords WHERE kind = ? AND uid = ? AND key = ?', this.kind, uid, key)
  }

  private select(condition: string, ...values: string[]): { uid: string; value: Value }[] {
    return this.database
      .all<{ uid: string; value: string }>(
        `SELECT uid, value FROM sellerRecords WHERE kind = ? AND ${condition} ORDER BY rowid`,
        this.kind,
        ...values,
      )
      .map(({ uid, value }) => ({ uid, value: JSON.parse(value) }))
  }
}
