import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { ListingRequest } from '#/marketplaces/requests/changeListing'
import { commonFailure, endsSession, refusalOf } from '#/marketplaces/requests/refusals'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'
import { type AdminPage, readAdminPage } from './wire/adminPage'
import { readErrors, readShopInformation } from './wire/answers'
import { type Operation, shopInformation } from './wire/operations'

const TEXTS = errorMessagesDict.shopify

/** The address that the seller has named, which may be newer than the connection's. */
export function requireStoreAddress({ settings }: MarketplaceHandlerContext): string {
  const address = settings?.shopify?.adminStoreUrl
  if (!address) throw new TralixError(TEXTS.missingURL)
  return address
}

const notLoggedIn = (adminURL: string) =>
  new MarketplaceUserNotLoggedInError({ marketplace: 'shopify' }, TEXTS.userNotLoggedIn(adminURL))

/** A failed request is thrown as it came. */
export async function loadAdminPage(
  session: SessionArgs,
  adminURL: string,
  url = adminURL,
): Promise<AdminPage> {
  const page = readAdminPage(await sessionRequest(session)<string>({ url, responseType: 'text' }))
  if (!page.supportsBrowser) throw new TralixError(TEXTS.browserSupport)
  if (page.isLoggedOut) throw notLoggedIn(adminURL)
  return page
}

function getStoreInfoService(session: SessionArgs, adminURL: string, pageUrl?: string) {
  return loadAdminPage(session, adminURL, pageUrl).catch((error: unknown) => {
    if (refusalOf(error)?.status === 429) throw new TralixError(TEXTS.rateLimit)
    throw commonFailure('shopify', error) ?? error
  })
}

export type StoreAdmin = Awaited<ReturnType<typeof openStoreAdmin>>

/** The admin's GraphQL endpoint for one operation, with a fresh token from the page on which a seller would do it. */
export async function openStoreAdmin(session: SessionArgs, adminURL: string, pageUrl?: string) {
  const { csrfToken } = await getStoreInfoService(session, adminURL, pageUrl)
  const withToken = sessionRequest(session, {
    'x-csrf-token': csrfToken,
    'x-shopify-web-force-proxy': '1',
    'Content-Type': 'application/json',
    accept: 'application/json',
  })

  const send = (request: ListingRequest) =>
    withToken({ ...request, maxRedirects: 0 }).catch((error: unknown) => {
      throw endsSession(refusalOf(error), SHOPIFY.loginUrl) ? notLoggedIn(adminURL) : error
    })

  const requestOf = ({ type, ...data }: Operation): ListingRequest => ({
    method: 'POST',
    url: `${SHOPIFY.getApiBaseURL(adminURL)}/internal/web/graphql/core`,
    params: { operation: data.operationName, type },
    data,
  })

  /** For all but the two operations that create and archive, which go through `changeListing`. */
  const ask = (operation: Operation) =>
    send(requestOf(operation)).catch((error: unknown) => {
      throw commonFailure('shopify', error) ?? error
    })

  return { csrfToken, send, requestOf, ask }
}

/** The error for an answer that says no although its status is 200. */
export function explainErrors(answer: unknown, message: string): TralixError | undefined {
  const errors = readErrors(answer)
  if (!errors) return undefined
  return errors.isThrottled
    ? new TralixError(TEXTS.rateLimit)
    : new TralixError(message, { alertTeam: true }, errors.context)
}

/** Where a new product is published, and the first location that ships inventory, if one does. */
export async function getShopInformationService(admin: StoreAdmin) {
  const answer = await admin.ask(shopInformation)
  const refusal = explainErrors(answer, TEXTS.errorGetShopInformation)
  if (refusal) throw refusal

  const { publicationId, locationId } = readShopInformation(answer)
  if (!publicationId) throw new TralixError(TEXTS.errorGetShopInformation, { alertTeam: true })
  return { publicationId, locationId }
}
