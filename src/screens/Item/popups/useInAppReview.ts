/*
 * Requests the platform's store review dialog once the account is old enough, and keeps a flag in
 * the default storage so that later calls do nothing.
 */
import { isAvailableAsync, requestReview } from 'expo-store-review'
import { Logger } from '#/core/context/Logger'
import { userAccountAgeInDays } from '#/core/session/accountAge'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'

const DONE_KEY = DEFAULT_STORAGE_KEYS.IN_APP_REVIEW_DONE
const DAYS_BEFORE_ASKING = 30

async function askForReview() {
  const logger = Logger().extend('in-app-review')
  try {
    if (!(await isAvailableAsync())) return
    await requestReview()
    logger.info('in-app-review launched')
    // Reached only when the request did not throw, so an unavailable or failing dialog leaves the
    // flag unset and a later call may try again.
    getDefaultStorage().set(DONE_KEY, true)
  } catch (error) {
    logger.exception(new Error('in-app-review error', { cause: error }))
  }
}

const inAppReview = {
  /** Asks once, and only a seller who has had time to form an opinion. */
  requestReviewIfNeeded(): void {
    if (!getDefaultStorage().getBoolean(DONE_KEY) && userAccountAgeInDays() > DAYS_BEFORE_ASKING)
      askForReview()
  },
}

export const useInAppReview = () => inAppReview
