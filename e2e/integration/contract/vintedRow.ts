/*
 * Plain data for Vinted in the shared row shape, set to the UK, with the price expected in pounds
 * and a UK size.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { ContractRow } from './ContractRow'

export const vintedRow: ContractRow<'vinted'> = {
  hosts: ['vinted-uk', 'vinted-us'],
  countryCode: 'UK',
  listing: {},
  requests: { list: 'POST /api/v2/items ', delist: '/delete' },
  shows: ['Green Polka Dot Sundress', '<dd>£38.00</dd>', '<dt>Size</dt><dd>UK 10</dd>'],
  rateLimitMessage: errorMessagesDict.vinted.rateLimitExceeded,
  noIdentifierMessage: errorMessagesDict.delist.notListed,
}
