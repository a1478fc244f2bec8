import { Snapshot } from './Snapshot'

/** Search documents, by the identifier of what they were made from. */
export class SearchIndex {
  private readonly documents = new Map<string, object[]>()
  private current?: Snapshot

  set(id: string, documents: object[]): void {
    this.documents.set(id, documents)
    this.current = undefined
  }

  delete(id: string): void {
    this.documents.delete(id)
    this.current = undefined
  }

  /** In the order of the identifiers, which settles ties alike on every page and after a restart. */
  get snapshot(): Snapshot {
    this.current ??= new Snapshot(
      [...this.documents].sort(([a], [b]) => (a < b ? -1 : 1)).flatMap(([, sources]) => sources),
    )
    return this.current
  }
}
