/*
 * Decides whether an item is complete or still in progress by checking its general details against
 * the form's schema.
 */
import { array, object, string } from 'yup'
import type { ItemStatus, StoredItem } from '#/model/item/Item'

/**
 * An empty string fails, while '0' passes, so a sold-out quantity or a cost of nothing still
 * counts as filled in.
 */
const filled = string().required()

export const generalDetailsFormSchema = object({
  images: array().min(1),
  title: filled,
  description: filled,
  brand: filled,
  condition: filled,
  quantity: filled,
  price: filled,
  cost: filled,
  weight: object({ pounds: filled, ounces: filled }),
})

export function completenessOf({ generalDetails }: Pick<StoredItem, 'generalDetails'>): ItemStatus {
  return generalDetailsFormSchema.isValidSync(generalDetails) ? { complete: true } : { inProgress: true }
}
