import { useMemo } from 'react'
import { useStore } from 'zustand'
import { useShallow } from 'zustand/react/shallow'
import { type ConnectionState, connectionState } from './store/connectionState'
import { bindConnectionsSelectors, connectionsSelectors } from './store/connectionsSelectors'

/** Draws the caller again only when what it selects changes under a shallow comparison. */
export function useConnectionState<Value>(selector: (state: ConnectionState) => Value): Value {
  return useStore(connectionState, useShallow(selector))
}

export function useMarketplaceConnection(marketplaceID: string) {
  return useConnectionState((state) => connectionsSelectors.marketplace(state, marketplaceID))
}

/** All selectors over the current state. The caller is drawn again by every change of any connection. */
export function useConnectionsSelectors() {
  const state = useStore(connectionState)
  return useMemo(() => bindConnectionsSelectors(state), [state])
}
