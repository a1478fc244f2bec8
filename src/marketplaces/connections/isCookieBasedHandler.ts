import type { CookieHandler, MarketplaceHandler } from '../handler/MarketplaceHandler'

export function isCookieBasedHandler(
  handler: MarketplaceHandler | null | undefined,
): handler is CookieHandler {
  return handler?.type === 'non-api'
}
