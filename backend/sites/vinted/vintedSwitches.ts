/*
 * Defines the failures and page variants that can be switched on for Vinted. Refusals share one
 * builder that turns a message code into an error response, the outage answers with an HTML page,
 * and the last two carry only a label.
 */
import type { SiteSwitch } from '../frame/Refusal'
import { type MessageCode, VintedError } from './VintedError'

const refusing = (label: string, code: MessageCode): SiteSwitch => ({
  label,
  // Built on every call, because a response's body can be read only once.
  answer: () => new VintedError(code).toResponse(),
})

export const vintedSwitches: Record<string, SiteSwitch> = {
  rateLimit: refusing('Rate limit', 'rate_limit_exceeded'),
  twoFactor: { ...refusing('Two-factor check before a listing', 'entity_2fa_required'), request: 'POST' },
  accessDenied: refusing('Access denied', 'access_denied'),
  outage: {
    label: 'Outage page (520)',
    answer: () =>
      new Response('<h1>Web server is returning an unknown error</h1><p>Cloudflare</p>', {
        status: 520,
        headers: { 'content-type': 'text/html' },
      }),
  },
  streamedPage: { label: 'The newer form of the “Sell an item” page' },
  changedPage: { label: 'A “Sell an item” page without the account' },
}
