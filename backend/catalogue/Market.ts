import { BRITISH_WORDS, CATALOGUES, type CatalogueId } from './tables/goods'

export type Country = 'US' | 'UK'

/** A catalogue as the sellers of one country see it. */
export interface Market {
  catalogue: CatalogueId
  country: Country
}

export const isCatalogue = (id: unknown): id is CatalogueId => CATALOGUES.some((each) => each === id)

/** eBay alone has a site for each country. Their identifiers are the same, their words and sizes are not. */
const siteCountry = ({ catalogue, country }: Market): Country => (catalogue === 'ebay' ? country : 'US')

export function inWordsOf(market: Market, text: string): string {
  if (siteCountry(market) === 'US') return text
  return Object.entries(BRITISH_WORDS).reduce((result, [ours, theirs]) => result.replace(ours, theirs), text)
}
