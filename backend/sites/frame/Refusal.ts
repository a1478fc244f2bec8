/** What a site can be made to do to an account's requests, with the words of its switch. */
export const REFUSALS = {
  expiredSession: 'Expired session (until the next log-in)',
  rateLimit: 'Rate limit',
  challenge: 'Challenge page',
  botProtection: 'Bot-protection page',
  validationError: 'Validation error',
  refusedPhoto: 'Refused photo',
  garbledAnswer: 'Garbled answer (the site acts all the same)',
  noAnswer: 'No answer (the site acts all the same)',
}

export type RefusalKind = keyof typeof REFUSALS

export interface Refusal {
  kind: RefusalKind
  /** Only requests whose "METHOD /path?query" or JSON body holds this text. Left out: all. */
  request?: string
  /** So many requests, then the switch goes off. Left out: until it is switched off. */
  times?: number
  /** For the site's own calls to read, such as the error's name or message. */
  detail?: string
}

export function isRefusalKind(kind: string): kind is RefusalKind {
  return Object.hasOwn(REFUSALS, kind)
}
