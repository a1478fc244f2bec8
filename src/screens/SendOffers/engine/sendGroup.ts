import { partition } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { toNumber } from '#/core/numbers/toNumber'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import { createOffer } from '#/marketplaces/offers/offerSteps'
import type { OfferFormValues, TralixOffer } from '#/marketplaces/offers/TralixOffer'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { sendOfferActions as actions } from '../store/sendOfferActions'
import { getHandlerConnection } from './marketplaceConnection'
import type { OffersHandler, SendOffersDependencies } from './SendOffersDependencies'
import { noteLeaving, noteSaved, noteSent, noteSettled } from './sentOffers'

export interface Group {
  marketplaceId: OfferMarketplace
  items: EligibleItemToOffer[]
  values: OfferFormValues
}

/** One call of the marketplace's handler. It rejects when the call fails as a whole. */
export async function sendGroup(
  { logger, marketplaceHandlers, countryCode }: SendOffersDependencies,
  { marketplaceId, items, values }: Group,
): Promise<TralixOffer[]> {
  const connection = getHandlerConnection(marketplaceId)
  if (!connection) {
    logger.warn('No marketplace user info', { marketplaceId })
    throw new TralixError(errorMessagesDict.errors.userLoggedOut)
  }
  actions.batch.setItemsAsLoading(items)

  const handler = marketplaceHandlers[marketplaceId]
  const terms = { method: 'manual', values: { ...values, countryCode } } as const
  const [priced, unpriced] = partition(
    items.map((item) => createOffer({ ...terms, item })),
    ({ offer }) => offer.offerPrice > 0,
  )
  const leaving = priced.map(({ item }) => item)
  const results =
    leaving.length > 0 ? await callHandler(handler, { ...terms, connection, items: leaving }) : []

  const error = errorMessagesDict.offers.noPrice
  return [
    ...results.map(warnIfUnanswered),
    ...unpriced.map((record) => ({ ...record, status: 'ERROR' as const, error })),
  ]
}

/** The notes are kept here, since a run that a log-out has ended hears no more of its groups. */
async function callHandler(handler: OffersHandler, args: SendOffersArgs): Promise<TralixOffer[]> {
  if (handler.type === 'api') {
    const results = await handler.sendOffers(args)
    noteSaved(results)
    return results
  }
  noteLeaving(args.items)
  try {
    const results = await handler.sendOffers(args)
    noteSent(results)
    return results
  } catch (error) {
    // A handler fails as a whole only before its first offer.
    noteSettled(args.items)
    throw error
  }
}

/** The words for a failure in which the marketplace did not say no. */
const NO_REFUSALS = [
  errorMessagesDict.networkError,
  errorMessagesDict.timeout,
  errorMessagesDict.errors.unexpectedRequestResponse,
  errorMessagesDict.unhandled,
]

/** Only the answer may have been lost, and then a second try gives the buyers a second offer. */
function warnIfUnanswered(result: TralixOffer): TralixOffer {
  const { error = '' } = result
  if (!NO_REFUSALS.some((words) => error.includes(words))) return result
  return { ...result, error: `${error} ${errorMessagesDict.offers.mayHaveArrived}` }
}

export function trackOfferSentEvent(
  { track }: SendOffersDependencies,
  { item, offer, status, error }: TralixOffer,
) {
  track('Manual Offer Sent', {
    marketplace_id: item.marketplaceId,
    tralix_item_id: item.itemId,
    percentage_off: toNumber(offer?.formValues?.percentageOff, 0),
    status: status || 'ERROR',
    error,
    is_custom_offer_price: Boolean(offer?.isCustomOfferPrice),
  })
}

/** Shows a group's results in the batch and, if its marketplace is open, in the list. */
export function showResults({ marketplaceId, items }: Group, results: TralixOffer[]) {
  const { notSent } = errorMessagesDict.offers
  const outcomes = items.flatMap((item) => {
    const own = results.filter((result) => result.item.itemId === item.itemId)
    if (own.length === 0) return { item, error: notSent }
    return own.map(({ item: { offersTo }, status, error }) => ({
      item: { ...item, offersTo },
      error: status === 'SENT' ? '' : error || notSent,
    }))
  })
  actions.batch.setItemsAsCompleted(outcomes)
  if (actions.getState().activeMarketplace !== marketplaceId) return

  const offered = items
    .map(({ itemId }) => itemId)
    .filter((itemId) => !outcomes.some(({ item, error }) => error && item.itemId === itemId))
  actions.removeOfferedItems(offered)
  actions.addOfferErrors(outcomes.filter(({ item }) => !offered.includes(item.itemId)))
  actions.decreaseMarketplaceTotal(marketplaceId, offered.length)
}
