import { parse } from 'node-html-parser'
import { mixed, object, string } from 'yup'
import { fieldOf } from '#/core/errors/clientErrors'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'

const text = string().nullable()

const browserRecord = object({ supported: mixed().nullable() })

const serverData = object({
  csrfToken: text,
  identityUser: object({ email: text, displayName: text }).nullable(),
})

const queryCache = object({ ROOT_QUERY: object({ shop: object({ __ref: text, id: text }) }) })

const shopRecord = object({ id: text, name: text, email: text, myshopifyDomain: text })

export type AdminPage = ReturnType<typeof readAdminPage>

/** What a page of the store's admin holds for its own scripts, which are never run. */
export function readAdminPage(markup: string) {
  const page = parse(markup)
  const serialized = (id: string) => page.querySelector(`[data-serialized-id="${id}"]`)?.innerHTML ?? ''

  const browser = readAnswer(browserRecord, serialized('browser')) ?? {}
  const { csrfToken, identityUser } = readAnswer(serverData, serialized('server-data')) ?? {}
  const cache = readAnswer(queryCache, serialized('apollo'))
  const shopKey = cache?.ROOT_QUERY.shop.__ref ?? cache?.ROOT_QUERY.shop.id

  return {
    supportsBrowser: Object.keys(browser).length === 0 || browser.supported === true,
    isLoggedOut: page.querySelector('#redirect')?.getAttribute('data-url') === SHOPIFY.loginUrl,
    csrfToken: csrfToken ?? '',
    /** On the unified admin site. */
    identityUser,
    /** On a store's own host. */
    shop: shopKey ? readAnswer(shopRecord, fieldOf(cache, shopKey)) : undefined,
  }
}
