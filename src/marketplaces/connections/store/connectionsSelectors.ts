import { lookUp } from '#/model/lookUp'
import { isAPIMarketplace } from '#/model/marketplaces/marketplaces'
import type { ConnectionState } from './connectionState'

const marketplace = (state: ConnectionState, id: string) => lookUp(state.marketplaces, id)

const records = (state: ConnectionState) => Object.values(state.marketplaces).filter((each) => !!each)

const grantedAs = (granted: boolean) => (state: ConnectionState) =>
  Object.keys(state.grantedMarketplaces).filter((id) => state.grantedMarketplaces[id] === granted)

const connectedMarketplaces = (state: ConnectionState) =>
  records(state).flatMap(({ marketplaceID, status, user }) =>
    status === 'connected' && user?.id ? [marketplaceID] : [],
  )

/**
 * What an action can go by. "checking" will be known in a moment. "unclear" is what could not be found out,
 * as without a network. A marketplace that the seller never allowed is never checked, and so is "missing".
 */
function standing(state: ConnectionState, id: string): 'connected' | 'checking' | 'unclear' | 'missing' {
  const { status, isChecking } = marketplace(state, id) ?? {}
  if (status === 'connected') return status
  if (isChecking || status === 'loading') return 'checking'
  if (status === 'error') return 'unclear'
  if (status !== 'idle') return 'missing'
  if (state.areGrantsLoaded) return state.grantedMarketplaces[id] ? 'checking' : 'missing'
  return state.grantsError && !state.areGrantsLoading ? 'unclear' : 'checking'
}

export const connectionsSelectors = {
  stateRoot: (state: ConnectionState) => state,
  marketplaces: (state: ConnectionState) => state.marketplaces,
  marketplace,
  standing,
  isConnected: (state: ConnectionState, id: string) => marketplace(state, id)?.status === 'connected',
  marketplaceStatus: (state: ConnectionState, id: string) => marketplace(state, id)?.status,
  marketplaceUser: (state: ConnectionState, id: string) => marketplace(state, id)?.user,
  marketplaceExtras: (state: ConnectionState, id: string) => marketplace(state, id)?.extras,
  marketplaceErrorMessage(state: ConnectionState, id: string) {
    const record = marketplace(state, id)
    return record?.status === 'error' ? record.error?.message : undefined
  },
  hasAnyMarketplaceError: (state: ConnectionState) =>
    records(state).some(({ status, error }) => status === 'error' || error),
  connectedMarketplaces,
  connectedApiMarketplaces: (state: ConnectionState) => connectedMarketplaces(state).filter(isAPIMarketplace),
  grantedMarketplaces: (state: ConnectionState) => state.grantedMarketplaces,
  grantsError: (state: ConnectionState) => state.grantsError,
  grantedMarketplacesList: grantedAs(true),
  unGrantedMarketplacesList: grantedAs(false),
}

type Selectors = typeof connectionsSelectors

type BoundConnectionsSelectors = {
  [Name in keyof Selectors]: Selectors[Name] extends (
    state: ConnectionState,
    ...rest: infer Rest
  ) => infer Value
    ? (...rest: Rest) => Value
    : never
}

export function bindConnectionsSelectors(state: ConnectionState): BoundConnectionsSelectors {
  const bound = Object.entries(connectionsSelectors).map(([name, select]) => [
    name,
    (id: string) => select(state, id),
  ])
  return Object.fromEntries(bound)
}
