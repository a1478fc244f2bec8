/*
 * Describes what the account operations work with, passed to them as their first argument.
 */
import type { ProductAnalytics } from '#/core/analytics/createAnalyticsClient'
import type { RegionalApp } from '#/core/firebase/regionalApp'
import type { AppLogger } from '#/core/logging/createLogger'
import type { KeyValueStore } from '#/core/storage/getStorage'
import type { UserActions } from '../userState'

export interface UserAPIDependencies {
  actions: UserActions
  /**
   * `UserAPI` extends it with its own name, and handlers such as `logInHandler` add theirs.
   */
  logger: AppLogger
  storage: KeyValueStore
  app: Pick<RegionalApp, 'auth' | 'firestore'>
  productAnalytics: ProductAnalytics
}
