/*
 * Builds the app's item operations for one seller outside of any screen. A hook rendered for a
 * moment yields the marketplace handlers, which go with the seller's Firestore, functions, API
 * client and mocked navigation into `ItemAPI`. Actions run through the real reducer into a plain
 * `store`, and tracked events gather in an array, so a test can look at both after an operation.
 * `addItem` and `connect` prepare the back end through the test controls, then let the app's own
 * code read the result. The constants at the end supply the values of an item that is ready to
 * list.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { mapValues } from 'es-toolkit'
import set from 'es-toolkit/compat/set'
import { setLogLevel } from 'firebase/firestore'
import { APIClient } from '#/core/context/APIClient'
import { Logger } from '#/core/context/Logger'
import { getRegionalApp } from '#/core/firebase/regionalApp'
import { localAddress } from '#/core/settings/localAddress'
import { ItemAPI } from '#/item/ItemAPI'
import type { ItemDependencies } from '#/item/ItemDependencies'
import type { ListingConnection } from '#/item/listing/listingRules'
import type { ItemActions } from '#/item/store/itemContexts'
import { getInitialState, slice } from '#/item/store/itemState'
import { createUserService } from '#/item/useUserService'
import { connectionActions } from '#/marketplaces/connections/store/connectionActions'
import { connectionState } from '#/marketplaces/connections/store/connectionState'
import { useMarketplaceHandlers } from '#/marketplaces/handler/useMarketplaceHandlers'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { Item } from '#/model/item/Item'
import { randomId } from '../../../backend/randomId'
import { controls, type TestSeller } from '../../support/controls'
import { siteAccount } from '../../support/siteAccount'
import { allowTransactions } from './allowTransactions'
import { SignedInProviders } from './SignedInProviders'
import { signInNewSeller } from './signInNewSeller'

// The client warns of every transaction that is refused or has to begin again.
setLogLevel('error')

/**
 * Repeats the check every 20 ms until it stops throwing, and gives up after 20 seconds, which
 * leaves time for a real back end to answer.
 */
export const eventually = (check: () => unknown) => waitFor(check, { timeout: 20_000, interval: 20 })

export type ItemBench = Awaited<ReturnType<typeof itemBench>>

/** The item operations of a seller, a new one unless given, with the app's own clients and handlers and a store without screens. */
export async function itemBench(signedIn?: TestSeller) {
  const seller = signedIn ?? (await signInNewSeller())
  const { result, unmount } = await renderHook(() => useMarketplaceHandlers(), { wrapper: SignedInProviders })
  await eventually(() => expect(result.current).toBeTruthy())
  // Copied while the hook is still mounted, so that the handlers outlast its screen.
  const handlers = { ...result.current }
  await unmount()
  allowTransactions()

  const store = { state: getInitialState(), statuses: [] as string[] }
  // Each action creator is wrapped to run the reducer at once. The reducer's result replaces
  // `store.state`, so read it through `store` each time: a reference taken earlier keeps the old
  // state.
  const actions = mapValues(slice.actions, (create) => (payload: never) => {
    store.state = slice.reducer(store.state, create(payload))
    // Notes changes, not actions: statuses a, a, b, a leave a, b, a.
    if (store.statuses.at(-1) !== store.state.status) store.statuses.push(store.state.status)
  }) as ItemActions

  const events: [name: string, properties?: object][] = []
  const { firestore, functions } = getRegionalApp(seller.region)
  const dependencies: ItemDependencies = {
    actions,
    logger: Logger(),
    handlers,
    // Looked up at the time of the call, so a marketplace connected after the bench was built is
    // found too.
    connectionOf: async (marketplaceID) => connectionState.getState().marketplaces[marketplaceID],
    functions,
    database: firestore,
    navigation: { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() },
    announce: jest.fn(),
    productAnalytics: { track: (name, properties) => void events.push([name, properties]) },
    user: createUserService(firestore, seller.countryCode),
    apiClient: APIClient(),
    flags: {
      isManageImagesByMarketplaceFlagged: async () => true,
      isMultiQuantityItemsEnabled: async () => true,
      isEtsyPoliciesEnabled: false,
      isGrailedShippingV2Enabled: false,
      itemActionsEnabled: false,
      isEbayUpcCategorySpecificFieldEnabled: false,
    },
  }
  const api = ItemAPI(dependencies)
  const pathOf = (itemID: string) => `users/${seller.uid}/items/${itemID}`

  return {
    seller,
    api,
    dependencies,
    store,
    events,
    pathOf,
    eventNames: () => events.map(([name]) => name),
    stored: async ({ itemID }: Pick<Item, 'itemID'>) =>
      (await controls.getDocument(seller, pathOf(itemID))) as Item,

    /** Stores an item that is ready for eBay, Etsy and Poshmark, with further values by dotted path, and loads it. */
    async addItem(values: Record<string, unknown> = {}): Promise<Item> {
      // A new ID for each item lets a test add several for one seller without one overwriting
      // another.
      const itemID = randomId()
      const item = { ...getInitFormValues(), itemID, userID: seller.uid, status: { complete: true } }
      // Given values are spread last and win: 'generalDetails.price' set to '30' replaces the
      // '100' of the coat and leaves its other fields alone.
      for (const [path, value] of Object.entries({ ...READY_TO_LIST, ...values })) set(item, path, value)
      await controls.setDocument(seller, pathOf(itemID), item)
      return api.getItem(itemID)
    },

    async connect(marketplaceID: 'ebay' | 'etsy' | 'whatnot') {
      const country = seller.countryCode
      const account = siteAccount(localAddress('sites'), marketplaceID)
      // The back end must know the connection before the handler is asked for its user.
      await controls.connectMarketplace(seller, marketplaceID, { username: account.username, country })
      const handler = handlers[marketplaceID]
      const { user, extras } = await handler.getUser({ cookies: '', countryCode: country })
      const connection: ListingConnection = { marketplaceID, status: 'connected', user, extras }
      // The connection goes to the app's store as well as to the caller, with the same user and
      // extras in both.
      connectionActions.marketplaceConnected({ marketplaceID, user, extras })
      return { account, connection }
    },
  }
}

export const COAT = {
  images: [{ version: 3, id: 'coat' }],
  title: 'Red wool coat',
  description: 'Worn twice, no marks at all',
  brand: 'Attic',
  condition: 't_preowned',
  price: '100',
  cost: '7',
  quantity: '1',
  weight: { pounds: '1', ounces: '0' },
}

/**
 * Prefixes one level of keys: 'generalDetails' with { price: '100' } gives {
 * 'generalDetails.price': '100' }. A nested object stays whole as a value, while a key that holds
 * dots itself becomes a deeper path.
 */
const under = (parent: string, values: object) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [`${parent}.${key}`, value]))

/**
 * The coat as a marketplace's own overrides have it. What follows the spread replaces the coat's
 * value, so `images` is empty here and 'good' stands in for 't_preowned'.
 */
const DESCRIBED = {
  ...COAT,
  images: [],
  primaryColor: 'Red',
  condition: 'good',
  categoryV2: { id: '7', path: ['7'], displayPath: ['Coats'] },
}

const READY_TO_LIST = {
  ...under('generalDetails', COAT),
  ...under('listings.ebay.overrides', DESCRIBED),
  ...under('listings.ebay.marketplaceSpecifics', {
    'pricingFormatDetails.fixedPrice.buyItNowPrice': '95',
    shipping: { location: '10001', method: 'Standard', type: 'Flat', handling: '1', cost: '5' },
    shippingService: 'USPSParcel',
    paypalEmail: 'attic@example.com',
    acceptReturns: 'ReturnsNotAccepted',
  }),
  ...under('listings.etsy.overrides', DESCRIBED),
  ...under('listings.etsy.marketplaceSpecifics', {
    listingState: 'active',
    renewalOption: 'auto',
    shippingTemplateID: '55',
    listingType: 'physical',
  }),
  ...under('listings.poshmark.overrides', DESCRIBED),
  'listings.poshmark.marketplaceSpecifics.originalPrice': '200',
}
