import { createStore } from 'zustand/vanilla'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import { marketplaceHandlerRegistry } from '#/marketplaces/adapters/marketplaceHandlerRegistry'
import { isMobileMarketplace, MARKETPLACES, type MobileMarketplace } from '#/model/marketplaces/marketplaces'
import type { MarketplaceConnectionRecord } from './MarketplaceConnectionRecord'

export type GrantedMarketplaces = Partial<Record<string, boolean>>

export interface ConnectionState {
  /** A record for each marketplace of the phone app. */
  marketplaces: Partial<Record<string, MarketplaceConnectionRecord>>
  /** What the seller has allowed on the web API, as last loaded. */
  grantedMarketplaces: GrantedMarketplaces
  areGrantsLoaded?: boolean
  areGrantsLoading?: boolean
  /** Why the last load of the grants failed. */
  grantsError?: HandledErrorType
}

function createGenericMarketplace(marketplaceID: MobileMarketplace): MarketplaceConnectionRecord {
  const { urls, type } = marketplaceHandlerRegistry[marketplaceID]
  return { marketplaceID, status: 'idle', urls, type }
}

export function getInitConnectionState(): ConnectionState {
  const ids = MARKETPLACES.filter(isMobileMarketplace)
  return {
    marketplaces: Object.fromEntries(ids.map((id) => [id, createGenericMarketplace(id)])),
    grantedMarketplaces: Object.fromEntries(ids.map((id) => [id, false])),
  }
}

/** The signed-in seller's connections. It changes through `connectionActions` alone. */
export const connectionState = createStore(getInitConnectionState)
