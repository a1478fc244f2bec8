import { useCallback, useEffect, useState } from 'react'
import { handleException } from '#/core/errors/handleException'
import { getLocalUserId } from '#/core/session/localSession'
import { connectionActions } from './store/connectionActions'
import { useGrantedMarketplacesAPI } from './useGrantedMarketplacesAPI'

type Load = { status: 'loading' | 'loaded' } | { status: 'error'; message: string }

/** Loads the seller's grants into the store when the caller mounts, and tells how that goes. */
export function useGrantedMarketplacesOnLoadEffect() {
  const api = useGrantedMarketplacesAPI()
  const [load, setLoad] = useState<Load>({ status: 'loading' })

  const reload = useCallback(() => {
    const userId = getLocalUserId()
    setLoad({ status: 'loading' })
    api.load().then(
      ({ data }) => {
        if (userId === getLocalUserId())
          connectionActions.setGrantedMarketplaces({ grantedMarketplaces: data })
        setLoad({ status: 'loaded' })
      },
      (error) => setLoad({ status: 'error', message: handleException(error).message }),
    )
  }, [api])
  useEffect(reload, [reload])

  return { ...load, reload }
}
