import get from 'es-toolkit/compat/get'
import { attempt } from 'es-toolkit/util'
import { type HTMLElement, parse } from 'node-html-parser'
import { object, string } from 'yup'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { vintedCountryCodesSchema, vintedCurrencyCodesSchema } from '#/marketplaces/countries/countrySchemas'
import { pageDataOf } from '#/marketplaces/requests/pageDataOf'
import { isRecord } from '#/model/storedValues'

const messages = errorMessagesDict.vinted

const SESSION_KEY = 'sessionProps'

export const vintedConnectionSchema = object({
  id: string().required(),
  username: string().required(),
  email: string().required(),
  csrf: string().required(),
  countryCode: vintedCountryCodesSchema.default('UK'),
  currencyCode: vintedCurrencyCodesSchema.default('GBP'),
  anonId: string().required(),
})

type PageSession = { user: unknown; csrf: unknown; anonId: unknown }

/** Who the "create listing" page was made for, in either of its forms. Its scripts are never run. */
export function extractUserInfo(page: string) {
  // The reason is dropped on purpose: it quotes the page, which holds the token.
  const [, session] = attempt(() => {
    const pageData = pageDataOf(page)
    return pageData ? fromPageData(pageData) : fromScripts(parse(page))
  })
  if (!session || !isRecord(session.user)) throw new TralixError(messages.parseUserCredentials)
  const { user, csrf, anonId } = session
  if (!csrf || typeof csrf !== 'string') throw new TralixError(messages.unableToGetAccessToken)

  return {
    id: user.id,
    username: user.login,
    email: user.email,
    countryCode: user.country_code || undefined,
    currencyCode: user.currency || undefined,
    csrf,
    anonId,
  }
}

function fromPageData(json: string): PageSession {
  const { pageProps } = JSON.parse(json).props
  const state: unknown = JSON.parse(pageProps.initialState)
  return {
    user: get(state, 'session.user'),
    csrf: get(pageProps, '_app.envs.CSRF_TOKEN') || get(state, ['next-env', 'CSRF_TOKEN']),
    anonId: get(state, 'session.user.anon_id'),
  }
}

/** The newer page streams itself in scripts: `push([1, "…"])`, whose text has rows of the form `7:{JSON}`. */
function fromScripts(document: HTMLElement): PageSession {
  const holdsSession = (text: string) => text.includes(SESSION_KEY)
  const scripts = document.querySelectorAll('script').map(({ rawText }) => rawText)
  const script = scripts.find(holdsSession) ?? ''
  const [, rows]: [number, string] = JSON.parse(
    script.slice(script.indexOf('(') + 1, script.lastIndexOf(')')),
  )
  const row = rows.split('\n').find(holdsSession) ?? ''
  const props = findSessionProps(JSON.parse(row.slice(row.indexOf(':') + 1)))
  return {
    user: get(props, 'sessionProps.initialSessionData.user'),
    csrf: get(props, 'envsProps.envs.CSRF_TOKEN'),
    anonId: get(props, 'sessionProps.initialSessionData.anonId'),
  }
}

/** The row is a tree of elements, in which these are the properties of one. */
function findSessionProps(node: unknown): unknown {
  if (typeof node !== 'object' || node === null) return undefined
  return SESSION_KEY in node ? node : Object.values(node).map(findSessionProps).find(Boolean)
}
