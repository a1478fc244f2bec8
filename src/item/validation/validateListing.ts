import type { StoredItem } from '#/model/item/Item'
import { lookUp } from '#/model/lookUp'
import { generalPhotosSchema } from './commonRules'
import type { ListingValidationContext } from './ListingValidationContext'
import { listingsSchema } from './listingsSchema'
import { record, requiredRecord } from './vocabulary'

type Args = { marketplaceID: string; item: StoredItem; context?: ListingValidationContext }

/**
 * Checks one listing, as stored, against its marketplace's rules. Throws the validator's `ValidationError`,
 * whose `inner` holds every broken rule with the field's path in the item.
 */
export function validateListing({ marketplaceID, item, context }: Args): unknown {
  const ruleSet = lookUp(listingsSchema, marketplaceID)
  if (!ruleSet) throw new Error(`This marketplace ${marketplaceID} doesn't a validation schema`)

  return requiredRecord({
    generalDetails: record({ images: generalPhotosSchema }),
    listings: requiredRecord({ [marketplaceID]: ruleSet }),
  }).validateSync(item, {
    abortEarly: false,
    context: { ...context, listing: context?.listing ?? item.listings?.[marketplaceID] },
  })
}
