import type { Timestamp } from '#/core/dates/readDates'

/** One of the seller's coloured tags: the document `users/{uid}/labels/{id}`. Items hold its `id`. */
export type UserLabel = {
  id: string
  name: string
  /** "#" and six hexadecimal digits. */
  color: string
  createdAt?: Timestamp
  updatedAt?: Timestamp
}
