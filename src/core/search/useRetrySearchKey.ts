import { useCallback } from 'react'
import { useUserSelectors } from '#/core/session/userContexts'
import { useUserAPI } from '#/core/session/useUserAPI'

/** Asks again for the seller's search key if it could not be had, as after a start without a network. */
export function useRetrySearchKey(): () => Promise<void> {
  const hasFailed = useUserSelectors().userAuthKeys().status === 'error'
  const { fetchServiceKeys } = useUserAPI()
  return useCallback(async () => {
    if (hasFailed) await fetchServiceKeys()
  }, [hasFailed, fetchServiceKeys])
}
