/*
 * Registers the eBay handler, which reads the seller's account and passes the finding and sending
 * of offers to the shared API handlers. Every operation closes over the one context that the
 * handler was given.
 */
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { defineApiHandler } from '#/marketplaces/handler/defineApiHandler'
import {
  createApiGetEligibleOffersHandler,
  createApiSendOffersHandler,
} from '#/marketplaces/webApi/apiOffers'
import { type EbayExtras, getEbayUser } from './ebayConnection'

export const EBayHandler = defineApiHandler<EbayExtras>({
  marketplaceID: 'ebay',
  urls: { oauth: '', register: marketplaceOrigins.ebay },
  operations: (context) => ({
    getUser: () => getEbayUser(context),
    getEligibleItemsToOffer: (args) => createApiGetEligibleOffersHandler('ebay')(context, args),
    sendOffers: (args) => createApiSendOffersHandler('ebay')(context, args),
  }),
})
