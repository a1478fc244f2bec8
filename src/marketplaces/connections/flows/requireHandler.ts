import { lookUp } from '#/model/lookUp'
import type { MarketplaceHandler } from '../../handler/MarketplaceHandler'
import type { FlowDependencies } from './FlowDependencies'

/** The handler of a marketplace that can be connected. */
export function requireHandler({ handlers }: FlowDependencies, marketplaceID: string): MarketplaceHandler {
  const handler = lookUp(handlers, marketplaceID)
  if (!handler) throw new Error('NOT SUPPORTED MARKETPLACE YET')
  return handler
}
