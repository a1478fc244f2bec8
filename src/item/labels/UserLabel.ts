import type { Timestamp } from 'firebase/firestore'

/** One of the seller's coloured tags: the document `users/{uid}/labels/{id}`. Items hold its `id`. */
export type UserLabel = {
  id: string
  name: string
  /** "#" and six hexadecimal digits. */
  color: string
  createdAt?: Timestamp
  updatedAt?: Timestamp
}
