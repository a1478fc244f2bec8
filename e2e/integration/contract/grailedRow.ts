/*
 * Describes Grailed for the contract tests; the shipping address is looked up by account id, so it
 * cannot stand in `listing`.
 */
import { addressesOf } from '../../../backend/sites/grailed/shippingCalls'
import type { ContractRow } from './ContractRow'

export const grailedRow: ContractRow<'grailed'> = {
  hosts: ['grailed'],
  listing: {},
  specificsOf: (id) => ({ shippingForm: { address: String(addressesOf({ id })[0]?.id) } }),
  requests: { list: 'POST /api/listings', delist: 'DELETE' },
  shows: ['Green Polka Dot Sundress', '<dd>$38.00</dd>', '<dt>Size</dt><dd>6</dd>', 'Meadow &amp; Loom'],
}
