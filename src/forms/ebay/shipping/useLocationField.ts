/*
 * Describes eBay's required zip code field as an entry. It is a hook and not a constant because
 * the keyboard type comes from one, so the rules of hooks hold for its callers.
 */
import { marketplacePath } from '#/model/fieldPaths'
import type { FieldEntry } from '../../fieldKinds'
import { useZipCodeKeyboard } from '../../fields/text/useZipCodeKeyboard'

export function useLocationField(): FieldEntry<'text'> {
  return {
    type: 'text',
    label: 'Shipping Location (Zip Code)',
    name: marketplacePath.ebay.getMarketplaceSpecificName('shipping.location'),
    required: true,
    keyboardType: useZipCodeKeyboard(),
  }
}
