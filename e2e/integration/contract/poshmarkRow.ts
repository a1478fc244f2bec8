/*
 * Plain data for Poshmark in the shared row shape, adding just an original price to the listing.
 */
import type { ContractRow } from './ContractRow'

export const poshmarkRow: ContractRow<'poshmark'> = {
  hosts: ['poshmark'],
  listing: { marketplaceSpecifics: { originalPrice: '120' } },
  requests: { list: '/status/published', delist: 'DELETE' },
  shows: ['Green Polka Dot Sundress', '<dd>$38.00</dd>', '<dt>Size</dt><dd>6</dd>'],
}
