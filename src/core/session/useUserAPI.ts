import { useMemo, useState } from 'react'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { Logger } from '#/core/context/Logger'
import type { AppLogger } from '#/core/logging/createLogger'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { UserAPI } from './account/UserAPI'
import { useFBApp } from './useFBApp'
import { useUserActions } from './userContexts'

/** The account operations of the seller's region. The record stays the same while the region does. */
export function useUserAPI(givenLogger: AppLogger = Logger()): UserAPI {
  const app = useFBApp()
  const actions = useUserActions()
  const productAnalytics = useProductAnalytics()
  // Callers narrow a logger while they render; a new one must not restart their listeners.
  const [logger] = useState(givenLogger)

  return useMemo(
    () => UserAPI({ app, logger, productAnalytics, storage: getDefaultStorage() }, actions),
    [actions, app, logger, productAnalytics],
  )
}
