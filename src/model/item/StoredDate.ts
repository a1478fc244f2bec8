/** A timestamp of the document database, live or in one of its JSON forms. */
type StoredTimestamp =
  { toDate(): Date } | { seconds: number; nanoseconds?: number } | { _seconds: number; _nanoseconds?: number }

/** Many writers put dates into an item, each in its own form: read them with `getValidDate`. */
export type StoredDate = number | string | Date | StoredTimestamp | null
