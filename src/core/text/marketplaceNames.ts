/*
 * Gives a marketplace id its display name: the listed spelling if there is one, otherwise the id
 * in title case, and an empty string for no id.
 */
import { titleCase } from './titleCase'

const SPECIAL_NAMES = new Map([
  ['general', 'Tralix'],
  ['ebay', 'eBay'],
  ['the-realreal', 'TheRealReal'],
  ['in-person', 'In-Person'],
  ['sellhound', 'SellHound'],
  ['offerup', 'OfferUp'],
  ['vestiaire', 'Vestiaire Collective'],
  ['vestiaire-collective', 'Vestiaire Collective'],
])

export function marketplaceNames(marketplaceID?: string | null): string {
  return SPECIAL_NAMES.get(marketplaceID ?? '') ?? titleCase(marketplaceID)
}

export function shortMarketplaceNames(marketplaceID?: string | null): string {
  // Goes past the table, whose entry is the long "Vestiaire Collective": "vestiaire" becomes
  // "Vestiaire".
  const isVestiaire = marketplaceID === 'vestiaire' || marketplaceID === 'vestiaire-collective'
  return isVestiaire ? titleCase(marketplaceID) : marketplaceNames(marketplaceID)
}
