import { getValidDate } from '#/model/getValidDate'
import type { StoredDate } from '#/model/item/StoredDate'

export const date = (value: StoredDate | undefined) => getValidDate(value)?.toISOString()

/** An empty text is no value: such items sort last, and are not each other's duplicates. */
export const text = (value: unknown) => (typeof value === 'string' && value.trim()) || undefined
