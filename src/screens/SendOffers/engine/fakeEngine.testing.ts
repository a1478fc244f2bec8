/*
 * Builds the engine for tests from its real client and stores, with jest mocks where the
 * marketplaces and the web API would answer. fakeEngine subscribes to the client's streams before
 * it returns, because the subjects behind the form's defaults and the item list replay nothing,
 * and an earlier event would be lost. The hooks are registered on import, so a test file that uses
 * a helper gets the fake clock and the clean-up with it.
 */
import { mapValues } from 'es-toolkit'
import { type Observable, Subscription } from 'rxjs'
import { Logger } from '#/core/context/Logger'
import { randomUUID } from '#/core/text/randomUUID'
import { connectionActions } from '#/marketplaces/connections/store/connectionActions'
import type { EligibleItemsArgs, SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import {
  type EligibleItemsPage,
  type EligibleItemToOffer,
  eligibleItemToOfferSchema,
} from '#/marketplaces/offers/eligibleItemToOffer'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { sendOfferActions } from '../store/sendOfferActions'
import { SendOffersClient } from './SendOffersClient'
import { ServerClient } from './ServerClient'

/**
 * The async variant lets promise callbacks run between timers, so even pass(0) delivers an answer
 * that is ready.
 */
export const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

/**
 * The time runs from this call, not from a subscription: from(after(400, page)), subscribed to at
 * 250, answers 150 ms later.
 */
export const after = <Value>(ms: number, value: Value) =>
  new Promise<Value>((resolve) => setTimeout(resolve, ms, value))

/** Each has a listing of its own: what was sent is remembered from test to test. */
export function likedItem(itemId: string, given: Partial<EligibleItemToOffer> = {}): EligibleItemToOffer {
  const listingId = randomUUID()
  return eligibleItemToOfferSchema.cast({
    id: listingId,
    itemId,
    userId: 'robin',
    listingId,
    listingUrl: `https://poshmark.test/${listingId}`,
    marketplaceId: 'poshmark',
    price: 50,
    offersTo: [{ id: 'ann' }],
    ...given,
  })
}

export const pageOf = (data: EligibleItemToOffer[], meta: Partial<EligibleItemsPage['meta']> = {}) => ({
  data,
  meta: { cursor: '', lastFetchAt: '', hasMoreItems: false, ...meta },
})

let subscriptions = new Subscription()

beforeEach(() => jest.useFakeTimers())

afterEach(() => {
  // An engine left subscribed would react to the next test's events too, since the event subjects
  // belong to the modules.
  subscriptions.unsubscribe()
  // A closed Subscription ends at once whatever is added to it, so the next test needs a new one.
  subscriptions = new Subscription()
  sendOfferActions.reset()
  connectionActions.reset()
  jest.useRealTimers()
})

/** The engine with its real stores and every marketplace connected, between scripted handlers and web API. */
export function fakeEngine() {
  const types = {
    ebay: 'api',
    poshmark: 'non-api',
    mercari: 'non-api',
    depop: 'non-api',
    grailed: 'non-api',
    vestiaire: 'non-api',
  } as const
  const handlers = mapValues(types, (type, marketplaceID) => {
    // The user id is needed: without one getHandlerConnection returns nothing and no page is
    // fetched.
    connectionActions.marketplaceConnected({ marketplaceID, user: { id: 'closet' } })
    // Until a test scripts it, getEligibleItemsToOffer returns undefined, and a fetch ends as an
    // error in the store.
    return {
      type,
      getEligibleItemsToOffer: jest.fn<Observable<EligibleItemsPage>, [EligibleItemsArgs]>(),
      sendOffers: jest.fn<Promise<TralixOffer[]>, [SendOffersArgs]>(),
    }
  })
  const request = jest.fn().mockResolvedValue({ data: null })
  const track = jest.fn()
  const initializeForm = jest.fn()
  const client = SendOffersClient({
    logger: Logger(),
    serverClient: ServerClient({ request }),
    countryCode: 'US',
    marketplaceHandlers: handlers,
    track,
  })
  const sending = client.bulkSendOffers$().subscribe()
  subscriptions.add(sending)
  subscriptions.add(client.getFormDefaults$({ initializeForm }).subscribe())
  subscriptions.add(client.getEligibleItems$().subscribe())

  return { client, handlers, request, track, initializeForm, logOut: () => sending.unsubscribe() }
}
