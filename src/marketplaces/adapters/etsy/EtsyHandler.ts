/*
 * Registers the Etsy handler, whose single operation reads the connected account from the stored
 * document through getEtsyUser.
 */
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { defineApiHandler } from '#/marketplaces/handler/defineApiHandler'
import { type EtsyExtras, getEtsyUser } from './etsyConnection'

export const EtsyHandler = defineApiHandler<EtsyExtras>({
  marketplaceID: 'etsy',
  urls: { oauth: '', register: marketplaceOrigins.etsy },
  operations: (context) => ({ getUser: () => getEtsyUser(context) }),
})
