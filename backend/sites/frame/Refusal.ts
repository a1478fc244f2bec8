import { mapValues } from 'es-toolkit'

/** What a site can be made to do to an account's requests, with the words of its switch. */
const REFUSALS = {
  expiredSession: 'Expired session (until the next log-in)',
  loginRedirect: 'Redirect to the log-in page',
  rateLimit: 'Rate limit',
  challenge: 'Challenge page',
  botProtection: 'Bot-protection page',
  validationError: 'Validation error',
  refusedPhoto: 'Refused photo',
  garbledAnswer: 'Garbled answer (the site acts all the same)',
  serverError: 'Server error (the site acts all the same)',
  noAnswer: 'No answer (the site acts all the same)',
}

export type RefusalKind = keyof typeof REFUSALS

export interface Refusal {
  /** A shared kind, or one of the site's own `switches`. */
  kind: RefusalKind | (string & {})
  /** Only requests whose "METHOD /path?query" or body (JSON, or a form without files) holds this text. Left out: all. */
  request?: string
  /** So many requests, then the switch goes off. Left out: until it is switched off. */
  times?: number
  /** For the site's own calls to read, such as the error's name or message. */
  detail?: string
}

export interface SiteSwitch {
  /** Its words on the seller's page. */
  label: string
  /** It meets no other requests than these, told as in a refusal. */
  request?: string
  /** Given in place of the site's work, with any status. Without one, the site's calls ask `takeRefusal`. */
  answer?(refusal: Refusal): Response | Promise<Response>
}

/** The words of all that can be switched on for a site, by kind. */
export function switchLabels(own: Record<string, SiteSwitch> = {}): Record<string, string> {
  return { ...REFUSALS, ...mapValues(own, ({ label }) => label) }
}
