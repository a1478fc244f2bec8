import { notImplemented } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { shopifySession, shopifyUrls } from './shopifySession'

export const Shopify = defineCookieHandler({
  ...shopifySession,
  isBuilt: false,
  urlsFor: ({ settings }) => shopifyUrls(settings?.shopify?.adminStoreUrl),
  operations: () => ({
    hasCapability: notImplemented('hasCapability'),
    getMarkAsListedData: notImplemented('Shopify getMarkAsListedData'),
  }),
})
