import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import { lookUp } from '#/model/lookUp'
import type { ConnectedAccount, ConnectionExtras } from '../../handler/MarketplaceHandler'
import { connectionState, type GrantedMarketplaces, getInitConnectionState } from './connectionState'
import type { MarketplaceConnectionRecord } from './MarketplaceConnectionRecord'

type Change = Partial<MarketplaceConnectionRecord>
type Target = { marketplaceID: string }

const NO_ACCOUNT: Change = { user: undefined, extras: undefined }

/** Changes nothing for a marketplace without a record. */
function update(marketplaceID: string, change: (record: MarketplaceConnectionRecord) => Change) {
  const { marketplaces } = connectionState.getState()
  const record = lookUp(marketplaces, marketplaceID)
  if (!record) return
  const changed = { ...record, dismissed: undefined, isChecking: undefined, ...change(record) }
  connectionState.setState({ marketplaces: { ...marketplaces, [marketplaceID]: changed } })
}

export const connectionActions = {
  checkingMarketplaceConnection({ marketplaceID }: Target) {
    update(marketplaceID, () => ({ isChecking: true }))
  },

  loadingMarketplaceConnection({ marketplaceID }: Target) {
    update(marketplaceID, () => ({ status: 'loading', ...NO_ACCOUNT, error: undefined }))
  },

  marketplaceConnected({
    marketplaceID,
    user,
    extras = {},
    cookies,
  }: Target & Partial<ConnectedAccount> & { cookies?: string }) {
    update(marketplaceID, ({ type }) => ({
      status: 'connected',
      user,
      extras,
      error: undefined,
      ...(cookies && type === 'non-api' && { cookies }),
    }))
  },

  marketplaceNotConnected({ marketplaceID, dismissed }: Target & { dismissed?: boolean }) {
    update(marketplaceID, () => ({ status: 'not-connected', error: undefined, dismissed }))
  },

  disconnectMarketplace({ marketplaceID }: Target) {
    update(marketplaceID, () => ({ status: 'not-connected', ...NO_ACCOUNT, error: undefined }))
  },

  marketplaceConnectionError({ marketplaceID, error }: Target & { error: HandledErrorType }) {
    update(marketplaceID, () => ({ status: 'error', error }))
  },

  marketplaceConnectionExpired({ marketplace }: { marketplace: string }) {
    update(marketplace, () => ({ status: 'expired' }))
  },

  setMarketplaceExtras({ marketplaceId, extras }: { marketplaceId: string; extras: ConnectionExtras }) {
    update(marketplaceId, (record) => ({ extras: { ...record.extras, ...extras } }))
  },

  loadingGrants() {
    connectionState.setState({ areGrantsLoading: true })
  },

  setGrantedMarketplaces({ grantedMarketplaces }: { grantedMarketplaces: GrantedMarketplaces }) {
    connectionState.setState({
      grantedMarketplaces,
      areGrantsLoaded: true,
      areGrantsLoading: false,
      grantsError: undefined,
    })
  },

  grantsNotLoaded({ error }: { error: HandledErrorType }) {
    connectionState.setState({ areGrantsLoading: false, grantsError: error })
  },

  reset() {
    connectionState.setState(getInitConnectionState(), true)
  },

  getState: connectionState.getState,
}

export type ConnectionActions = typeof connectionActions
