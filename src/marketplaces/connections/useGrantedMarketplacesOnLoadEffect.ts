import { useEffect, useState } from 'react'
import { handleException } from '#/core/errors/handleException'
import { getLocalUserId } from '#/core/session/localSession'
import { connectionActions } from './store/connectionActions'
import { useGrantedMarketplacesAPI } from './useGrantedMarketplacesAPI'

/** Loads the seller's grants into the store when the caller mounts, and tells how that goes. */
export function useGrantedMarketplacesOnLoadEffect() {
  const { load } = useGrantedMarketplacesAPI()
  const [status, setStatus] = useState<'idle' | 'loading' | 'loaded' | 'error'>('idle')

  useEffect(() => {
    const userId = getLocalUserId()
    setStatus('loading')
    load().then(
      ({ data }) => {
        if (userId === getLocalUserId())
          connectionActions.setGrantedMarketplaces({ grantedMarketplaces: data })
        setStatus('loaded')
      },
      (error) => {
        handleException(error)
        setStatus('error')
      },
    )
  }, [load])

  return status
}
