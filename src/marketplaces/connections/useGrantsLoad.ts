import { useCallback, useState } from 'react'
import { handleException } from '#/core/errors/handleException'
import { getLocalUserId } from '#/core/session/localSession'
import { connectionActions } from './store/connectionActions'
import { connectionsSelectors } from './store/connectionsSelectors'
import { useConnectionState } from './useConnectionState'
import { useGrantedMarketplacesAPI } from './useGrantedMarketplacesAPI'

type Load = { status: 'loading' | 'loaded' } | { status: 'error'; message: string }

/** Loads the seller's grants into the store on `reload`. A failure stands until anybody's load succeeds. */
export function useGrantsLoad({ startsLoading = false } = {}): Load & { reload(): void } {
  const api = useGrantedMarketplacesAPI()
  const error = useConnectionState(connectionsSelectors.grantsError)
  const [isLoading, setIsLoading] = useState(startsLoading)

  const reload = useCallback(async () => {
    const userId = getLocalUserId()
    setIsLoading(true)
    connectionActions.loadingGrants()
    try {
      const { data } = await api.load()
      if (userId === getLocalUserId()) connectionActions.setGrantedMarketplaces({ grantedMarketplaces: data })
    } catch (thrown) {
      if (userId === getLocalUserId()) connectionActions.grantsNotLoaded({ error: handleException(thrown) })
    }
    setIsLoading(false)
  }, [api])

  if (isLoading) return { status: 'loading', reload }
  return error ? { status: 'error', message: error.message, reload } : { status: 'loaded', reload }
}
