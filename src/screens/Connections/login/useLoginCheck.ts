import { useEffect, useEffectEvent, useRef } from 'react'
import { connectionActions } from '#/marketplaces/connections/store/connectionActions'
import { connectionsSelectors } from '#/marketplaces/connections/store/connectionsSelectors'
import { useConnectionsAPI } from '#/marketplaces/connections/useConnectionsAPI'

const QUIET_TIME_MS = 1500

/** Gives the function to call at each change of the page's cookies. Once they rest, it asks who is logged in. */
export function useLoginCheck(marketplaceID: string): () => void {
  const connections = useConnectionsAPI()
  const pendingCheck = useRef<ReturnType<typeof setTimeout>>(undefined)

  function stopWaiting() {
    clearTimeout(pendingCheck.current)
    pendingCheck.current = undefined
  }

  function check() {
    stopWaiting()
    void connections.getUser(marketplaceID)
  }

  const leave = useEffectEvent(() => {
    const status = connectionsSelectors.marketplaceStatus(connectionActions.getState(), marketplaceID)
    if (status === 'connected') return stopWaiting()
    // A seller who logs in and leaves at once is connected all the same.
    if (pendingCheck.current) check()
    else if (status === 'not-connected') connections.loginClosed(marketplaceID)
  })
  useEffect(() => () => leave(), [])

  return () => {
    stopWaiting()
    pendingCheck.current = setTimeout(check, QUIET_TIME_MS)
  }
}
