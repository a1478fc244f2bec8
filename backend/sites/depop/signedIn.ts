/*
 * Guards the web API. The middleware checks the host, the session and the origin in that order,
 * failing with 404, 401 or 403, and the two helpers below it guard single products for the calls.
 */
import { createMiddleware } from 'hono/factory'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import type { SiteAccount, SiteSession } from '../frame/SiteAccounts'
import type { SiteEnv } from '../frame/SiteCalls'
import type { SiteListing } from '../frame/SiteListings'
import { DepopError } from './DepopError'

/**
 * Handlers typed with this use the session without testing it, which holds only when signedIn runs
 * before them.
 */
export type DepopEnv = SiteEnv & { Variables: { session: SiteSession } }

/** Lets through the calls to the web API's host that bear a seller's token and come from the site's own page. */
export const signedIn = createMiddleware<SiteEnv>((c, next) => {
  if (c.env.host.name !== 'depop-api') throw new DepopError('Not found', 404)
  if (!c.var.session) throw new DepopError('Invalid or expired token', 401)
  if (c.req.header('origin') !== DEPOP.baseUrl) throw new DepopError('Origin not allowed', 403)

  // Asked for only after the three checks, so a call that fails one of them gets that error
  // instead.
  const refusal = c.var.takeRefusal('validationError')
  if (refusal) throw new DepopError(refusal.detail ?? 'Depop cannot accept this at the moment.')
  return next()
})

export function existing(product: SiteListing | undefined): SiteListing {
  if (!product || product.status === 'delisted') throw new DepopError('Product not found', 404)
  return product
}

/**
 * A missing or delisted product gives 404 before the owner is compared, so 403 is kept for live
 * products of another shop.
 */
export function ownProduct({ username }: SiteAccount, product: SiteListing | undefined): SiteListing {
  const found = existing(product)
  if (found.seller !== username) throw new DepopError('This product is in another shop', 403)
  return found
}
