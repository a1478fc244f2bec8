import { type ReactNode, useEffect } from 'react'
import { PopupProvider } from '#/components/Popup/PopupProvider'
import { Logger } from '#/core/context/Logger'
import { useUserSelectors } from '#/core/session/userContexts'
import { isMobileMarketplace } from '#/model/marketplaces/marketplaces'
import { claimDeviceCookies } from './cookies/sellerCookies'
import type { ConnectionsAPI } from './flows/ConnectionsAPI'
import { setConnectionRepeat } from './knownConnection'
import { connectionActions } from './store/connectionActions'
import { connectionsSelectors } from './store/connectionsSelectors'
import { useConnectionState } from './useConnectionState'
import { useConnectionsAPI } from './useConnectionsAPI'
import { useGrantedMarketplacesOnLoadEffect } from './useGrantedMarketplacesOnLoadEffect'

const GRANTS_RETRY_MS = 30_000

/** Keeps the connections store up to date for the signed-in seller, and holds the signed-in screens' sheet. */
export function ConnectionsProvider({ children, noEffects }: { children?: ReactNode; noEffects?: boolean }) {
  return (
    <PopupProvider>
      {children}
      {!noEffects && <ConnectionsEffects />}
    </PopupProvider>
  )
}

function ConnectionsEffects() {
  const connections = useConnectionsAPI()
  useOwnDeviceCookies()
  const loadGrants = useGrantsUntilLoaded()
  useCheckOfGrantedMarketplaces(connections)
  useRepeatForActions(connections, loadGrants)
  useEffect(() => connectionActions.reset, [])
  return null
}

/** No web view may open with the cookies of the seller before. */
function useOwnDeviceCookies() {
  const userId = useUserSelectors().userId()
  useEffect(() => {
    // The cookie manager reports a failure, and the next reading of cookies tries again.
    if (userId) claimDeviceCookies(userId, Logger()).catch(() => undefined)
  }, [userId])
}

/** Without the grants no connection is checked, so an app that started offline asks until it has them. */
function useGrantsUntilLoaded() {
  const { status, reload } = useGrantedMarketplacesOnLoadEffect()
  useEffect(() => {
    if (status !== 'error') return
    const timer = setInterval(reload, GRANTS_RETRY_MS)
    return () => clearInterval(timer)
  }, [status, reload])
  return reload
}

function useCheckOfGrantedMarketplaces(connections: ConnectionsAPI) {
  const granted = useConnectionState(connectionsSelectors.grantedMarketplacesList)

  useEffect(() => {
    for (const id of granted.filter(isMobileMarketplace)) {
      if (!connectionsSelectors.isConnected(connectionActions.getState(), id)) void connections.getUser(id)
    }
  }, [connections, granted])
}

/** An action does not wait for the next timer, nor take a failed check for its answer. */
function useRepeatForActions(connections: ConnectionsAPI, loadGrants: () => void) {
  useEffect(() => {
    setConnectionRepeat((id) =>
      connectionsSelectors.marketplaceStatus(connectionActions.getState(), id) === 'error'
        ? connections.getUser(id)
        : loadGrants(),
    )
    return () => setConnectionRepeat(undefined)
  }, [connections, loadGrants])
}
