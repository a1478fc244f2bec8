/*
 * Fetches the seller's service keys, among them the search key, and records loading, success or
 * failure in the user store. The account is noted before the request and compared after it, so
 * that an outcome for an earlier seller is dropped.
 */
import { APIClient } from '#/core/context/APIClient'
import { handleException } from '#/core/errors/handleException'
import { retryWithBackOff } from '#/core/http/retryWithBackOff'
import type { ServiceKeys } from '../UserData'
import { isCurrentAccount } from './idToken'
import type { UserAPIDependencies } from './UserAPIDependencies'

const RETRIES = 3

/** Never fails: the outcome is in the store's `authKeys`. */
export async function fetchServiceKeysHandler(dependencies: UserAPIDependencies): Promise<void> {
  const { actions, app } = dependencies
  const logger = dependencies.logger.extend('fetchServiceKeys')
  // One seller's search key must never reach the session of the next.
  const account = app.auth.currentUser

  actions.setLoadingAuthKeys()
  logger.info('Fetching user service keys')
  try {
    const response = await retryWithBackOff(
      () => APIClient().get<{ data: ServiceKeys }>('/api/rest/v1/user/service-keys'),
      RETRIES,
    )
    // Compares by uid. Two absent accounts count as equal, so a call made with nobody signed in
    // still records its outcome.
    if (!isCurrentAccount(app.auth, account)) return
    // The first `data` is the body of the answer, the second the field in it that holds the keys.
    actions.setAuthKeys(response.data.data)
    logger.info('Service keys fetched')
  } catch (error) {
    if (isCurrentAccount(app.auth, account))
      actions.setAuthKeysError(handleException(error, undefined, logger))
  }
}
