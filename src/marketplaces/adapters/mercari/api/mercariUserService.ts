import { onSignOut } from '#/core/session/localSession'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { refusalOf } from '#/marketplaces/requests/refusals'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { type MercariTokens, readMercariSession, SITE_HEADERS } from '../wire/session'

type Session = { user: MarketplaceAccount; tokens: MercariTokens }

// Tokens outlive their cookies, so they serve only the very cookie text that they were issued for.
let remembered: { cookies?: string; session: Promise<Session> } | undefined

export function forgetTokens() {
  remembered = undefined
}

onSignOut(forgetTokens)

/** Asks Mercari who is logged in, and keeps the tokens in place of any others. */
export function openSession(sendRequest: SendRequest): Promise<Session> {
  const session = fetchSession(sendRequest)
  remembered = { cookies: sendRequest.cookies, session }
  session.catch(() => {
    if (remembered?.session === session) forgetTokens()
  })
  return session
}

export function currentSession(sendRequest: SendRequest): Promise<Session> {
  const { cookies } = sendRequest
  return cookies && remembered?.cookies === cookies ? remembered.session : openSession(sendRequest)
}

async function fetchSession(sendRequest: SendRequest): Promise<Session> {
  const body = await sendRequest({ url: MERCARI.initializeMercari, headers: SITE_HEADERS }).catch(
    (error: unknown) => {
      throw refusalOf(error)?.status === 401 ? notLoggedIn() : error
    },
  )
  const { user, tokens } = readMercariSession(body) ?? unreadable('mercari', 'initialize')
  if (!user) throw notLoggedIn()
  return { user, tokens }
}

const notLoggedIn = () => new MarketplaceUserNotLoggedInError({ marketplace: 'mercari' })
