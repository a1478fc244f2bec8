/*
 * Joins Depop's operations into one cookie handler: the session settings are spread in beside a
 * factory that builds the operations for a given context. Connecting an account and reading its
 * user are the same call, so both yield the same extras. Operations that need the context receive
 * it through a closure, and the others are passed as they stand.
 */
import { omit } from 'es-toolkit'
import { getCategorySpecificsFactory } from '#/marketplaces/categories/getCategorySpecificsFactory'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { delist } from './delist'
import { depopSession } from './depopSession'
import { getEligibleItemsToOffer } from './getEligibleItemsToOffer'
import { getMarkAsListedData } from './getMarkAsListedData'
import { type DepopExtras, getUser } from './getUser'
import { list } from './list'
import { sendOffers } from './sendOffers'

export const DepopHandler = defineCookieHandler<DepopExtras>({
  ...depopSession,
  operations: (context) => ({
    getUser,
    connect: getUser,
    // The form has a row of its own for the quantity.
    getCategorySpecifics: async (args) =>
      omit(await getCategorySpecificsFactory('depop')(context, args), ['quantity']),
    list: (args) => list(context, args),
    delist,
    getMarkAsListedData,
    getEligibleItemsToOffer: (args) => getEligibleItemsToOffer(context, args),
    sendOffers,
  }),
})
