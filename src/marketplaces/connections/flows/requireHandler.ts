import { TralixError } from '#/core/errors/TralixError'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { lookUp } from '#/model/lookUp'
import type { MarketplaceHandler } from '../../handler/MarketplaceHandler'
import type { FlowDependencies } from './FlowDependencies'

/** The handler of a marketplace that can be connected. */
export function requireHandler({ handlers }: FlowDependencies, marketplaceID: string): MarketplaceHandler {
  const handler = lookUp(handlers, marketplaceID)
  if (!handler) throw new Error('NOT SUPPORTED MARKETPLACE YET')
  if (!handler.isBuilt) {
    throw new TralixError(
      `${marketplaceNames(marketplaceID)} cannot be connected in this version of the app yet.`,
    )
  }
  return handler
}
