/*
 * Plain data for Mercari in the shared row shape: its host, extra listing fields, fragments naming
 * the listing and delisting requests, and texts expected to show.
 */
import type { ContractRow } from './ContractRow'

export const mercariRow: ContractRow<'mercari'> = {
  hosts: ['mercari'],
  listing: {
    marketplaceSpecifics: {
      shipping: { deliveryMethod: 'mercari_shipping', payerId: '1', carrierId: '1866', location: '97214' },
      mercariLocalInformation: '12 Alder St Portland 97214',
    },
  },
  requests: { list: 'createListing', delist: 'updateItemStatus' },
  shows: ['Green Polka Dot Sundress', '<dd>$38.00</dd>', '<dt>Size</dt><dd>6</dd>'],
}
