/*
 * Turns the registry of factories into ready handlers for React components. The context comes from
 * `useHandlerContext`, and each factory receives its own copy under a logger extended with the
 * marketplace's identifier. The handlers are rebuilt when that context is replaced, and
 * `useMarketplaceHandler` picks one out of such a set.
 */
import { mapValues } from 'es-toolkit'
import type { Firestore } from 'firebase/firestore'
import { useMemo } from 'react'
import { Logger } from '#/core/context/Logger'
import type { AppLogger } from '#/core/logging/createLogger'
import { useFBApp } from '#/core/session/useFBApp'
import { marketplaceHandlerRegistry } from '#/marketplaces/adapters/marketplaceHandlerRegistry'
import { lookUp } from '#/model/lookUp'
import { isTralixSupportedMarketplace } from '#/model/marketplaces/marketplaces'
import type { MarketplaceHandler, MarketplaceHandlers } from './MarketplaceHandler'
import { withLogger } from './MarketplaceHandlerContext'
import { useHandlerContext } from './useHandlerContext'

/** Every marketplace's handler for the signed-in seller. The set keeps its identity until the settings change. */
export function useMarketplaceHandlers(
  logger: AppLogger = Logger(),
  firestore?: Firestore,
): MarketplaceHandlers {
  // Called even when a `firestore` is passed, because hooks must not be called conditionally.
  const regional = useFBApp()
  // The default logger is a new one at each render. That does not disturb the context, which does
  // not depend on the logger's identity.
  const context = useHandlerContext(logger, firestore ?? regional.firestore)

  return useMemo(
    () =>
      mapValues(marketplaceHandlerRegistry, (factory, marketplaceID) =>
        factory(withLogger(context, context.logger.extend(marketplaceID).trace({ userId: context.userId }))),
      ),
    [context],
  )
}

/** Nothing for a marketplace without a handler, null for "general" and whatever else is no marketplace. */
export function useMarketplaceHandler(
  marketplaceID: string,
  logger: AppLogger = Logger(),
): MarketplaceHandler | undefined | null {
  const handlers = useMarketplaceHandlers(logger)
  if (isTralixSupportedMarketplace(marketplaceID)) return lookUp(handlers, marketplaceID)
  // "general" is an expected value and gives no warning; any other identifier that ends up here is
  // logged.
  if (marketplaceID !== 'general') logger.warn('Handler not implemented for marketplace', { marketplaceID })
  return null
}
