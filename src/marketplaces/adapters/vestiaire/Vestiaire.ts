import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { delist } from './delist'
import { getEligibleItemsToOffer } from './getEligibleItemsToOffer'
import { getUser, type VestiaireExtras } from './getUser'
import { getCategorySpecifics } from './itemProperties'
import { list } from './list'
import { sendOffers } from './sendOffers'
import { vestiaireSession } from './vestiaireSession'

export const Vestiaire = defineCookieHandler<VestiaireExtras>({
  ...vestiaireSession,
  operations: (context) => ({
    getUser,
    connect: getUser,
    getCategorySpecifics: (args) => getCategorySpecifics(context, args),
    list: (args) => list(context, args),
    delist: (args) => delist(context, args),
    getEligibleItemsToOffer: (args) => getEligibleItemsToOffer(context, args),
    sendOffers,
  }),
})
