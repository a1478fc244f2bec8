/*
 * Types only: the services and flags that item operations take as their first argument, so that
 * plain functions outside React can reach the database, the marketplaces and the screens.
 */
import type { AxiosInstance } from 'axios'
import type { Firestore } from 'firebase/firestore'
import type { Functions } from 'firebase/functions'
import type { AppNavigation } from '#/components/navigation/useAppNavigation'
import type { PopupActions } from '#/components/Popup/popupContexts'
import type { ProductAnalytics } from '#/core/analytics/createAnalyticsClient'
import type { AppLogger } from '#/core/logging/createLogger'
import type { knownConnection } from '#/marketplaces/connections/knownConnection'
import type { MarketplaceHandlers } from '#/marketplaces/handler/MarketplaceHandler'
import type { ItemActions } from './store/itemContexts'
import type { UserService } from './useUserService'

export interface ItemFlags {
  /**
   * Must be called and awaited, as must the next one: the function itself and its promise are
   * truthy even when the answer is no.
   */
  isManageImagesByMarketplaceFlagged(): Promise<boolean>
  isMultiQuantityItemsEnabled(): Promise<boolean>
  isEtsyPoliciesEnabled: boolean
  isGrailedShippingV2Enabled: boolean
  itemActionsEnabled: boolean
  isEbayUpcCategorySpecificFieldEnabled: boolean
}

/** What every item operation receives first. */
export interface ItemDependencies {
  actions: ItemActions
  logger: AppLogger
  handlers: MarketplaceHandlers
  connectionOf: typeof knownConnection
  functions: Functions
  /**
   * Batches, transactions and the wait for pending writes must share this instance, since it owns
   * the queue of unsent writes.
   */
  database: Firestore
  navigation: Pick<AppNavigation, 'navigate' | 'dispatch' | 'getState'>
  /** For what happens when no caller waits any longer. */
  announce: PopupActions['announce']
  productAnalytics: Pick<ProductAnalytics, 'track'>
  user: UserService
  apiClient: AxiosInstance
  flags: ItemFlags
}
