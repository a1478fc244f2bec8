/*
 * Fills the shared row shape for Shopify, deriving the product page and the settings context
 * besides holding plain data.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { storeAddresses } from '../../support/shopifyStore'
import type { ContractRow } from './ContractRow'

export const shopifyRow: ContractRow<'shopify'> = {
  hosts: ['shopify-admin', 'shopify-shops'],
  // Delisting asks that there be an address, but does not use it.
  listing: { listingURL: marketplaceOrigins.shopify },
  requests: { list: 'CreateProduct', delist: 'UpdateProduct' },
  shows: ['Green Polka Dot Sundress', '<dd>$38.00</dd>', '<dt>Vendor</dt><dd>Meadow &amp; Loom</dd>'],
  noIdentifierMessage: errorMessagesDict.delist.notListed,
  // A slug of `dress` gives the Shopify origin followed by `/products/dress`.
  pageOf: ({ slug }) => `${marketplaceOrigins.shopify}/products/${slug}`,
  // The admin address depends on the account, so it cannot be a constant here.
  context: (account) => ({ settings: { shopify: { adminStoreUrl: storeAddresses(account).new } } }),
}
