/*
 * Describes Facebook for the contract tests; its requests are told by mutation names, not by
 * method and path.
 */
import type { ContractRow } from './ContractRow'

export const facebookRow: ContractRow<'facebook'> = {
  hosts: ['facebook', 'facebook-upload'],
  listing: {},
  requests: { list: 'ListingCreateMutation', delist: 'ForSaleItemDeleteMutation' },
  shows: ['Green Polka Dot Sundress', '<dd>$38</dd>', '<dd>Portland, Oregon, United States</dd>'],
}
