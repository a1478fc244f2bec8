/*
 * Builds the eBay zip code row. The keyboard type comes from a hook, so this must be called
 * unconditionally while a component renders.
 */
import type { FieldEntry } from '#/forms/fieldKinds'
import { useZipCodeKeyboard } from '#/forms/fields/text/useZipCodeKeyboard'
import { marketplacePath } from '#/model/fieldPaths'

export function useLocationField(): FieldEntry<'text'> {
  return {
    type: 'text',
    label: 'Shipping Location (Zip Code)',
    name: marketplacePath.ebay.getMarketplaceSpecificName('shipping.location'),
    required: true,
    keyboardType: useZipCodeKeyboard(),
  }
}
