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

export const connectionsSelectors = {
  stateRoot: (state: ConnectionState) => state,
  marketplaces: (state: ConnectionState) => state.marketplaces,
  marketplace,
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
