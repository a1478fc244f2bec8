import { object, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'

const PAGE_STATE = /window\.__INITIAL_STATE__\s*=\s*(\{.*?\})\s*;?\s*<\/script>/s
const CSRF_TAG = /<meta\s+name="csrf-token"\s+content="([^"]*)"/
const CERTIFIED_BOUTIQUE = 'c'

const text = string().nullable()

const pageState = object({
  csrf: text,
  ui: object({ jwt: text, uid: text, dh: text, em: text, retailer_state: text }).nullable(),
})

/** Who the "create listing" page was made for; nothing when it is not that page. Its script is never run. */
export function readCreatePage(page: string) {
  const state = readAnswer(pageState, PAGE_STATE.exec(page)?.[1] ?? '')
  if (!state) return undefined
  const { ui } = state
  return {
    hasSessionToken: Boolean(ui?.jwt),
    user: { id: ui?.uid ?? '', username: ui?.dh ?? '', email: ui?.em ?? '' },
    hasBoutiqueCertification: ui?.retailer_state === CERTIFIED_BOUTIQUE,
    csrf: state.csrf || (CSRF_TAG.exec(page)?.[1] ?? ''),
  }
}
