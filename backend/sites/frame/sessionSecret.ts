import { createHash } from 'node:crypto'
import { cookieText, type SiteSession } from './SiteAccounts'

/** A token that a site issues beside the cookies. It holds for that one session and that one purpose. */
export function sessionSecret(session: SiteSession, purpose: string): string {
  return createHash('sha256')
    .update(`${purpose} ${cookieText(session)}`)
    .digest('hex')
    .slice(0, 32)
}
