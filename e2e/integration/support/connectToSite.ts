/*
 * Connects a seller to a local marketplace site through the app's real handler and hands the test
 * what it needs to list, delist and look at the result. Requests, logs and cached files are
 * watched from before the log-in, and the account, handler and demo items are built on top. What
 * the watchers and failureOf gather is examined after the test, when the final checks look for
 * leaked session secrets and leftover files. The page helpers at the end read the site as a
 * visitor would, without the handler.
 */
import './startApp'
import { createHash } from 'node:crypto'
import { inspect } from 'node:util'
import { difference, uniq } from 'es-toolkit'
import sharp from 'sharp'
import { APIClient } from '#/core/context/APIClient'
import { parseCookies } from '#/core/cookies/cookieText'
import { handleException } from '#/core/errors/handleException'
import { recordLogs } from '#/core/logging/recordLogs.testing'
import { localAddress } from '#/core/settings/localAddress'
import { siteOfAddress } from '#/core/settings/siteOfAddress'
import { marketplaceHandlerRegistry } from '#/marketplaces/adapters/marketplaceHandlerRegistry'
import { cachedFiles } from '#/marketplaces/files/cachedFiles'
import { fakeContext } from '#/marketplaces/handler/fakeContext.testing'
import type { Connection, CookieHandler } from '#/marketplaces/handler/MarketplaceHandler'
import type { Transport } from '#/marketplaces/requests/SiteRequest'
import { getImageURLToList } from '#/model/images/imageURLs'
import type { Item } from '#/model/item/Item'
import type { ItemImage } from '#/model/item/ItemImage'
import type { Listing } from '#/model/item/Listing'
import { requestSite } from '../../../backend/sites/requestSite'
import { controls, type TestSeller } from '../../support/controls'
import { siteAccount } from '../../support/siteAccount'
import type { ContractRow } from '../contract/ContractRow'
import { type ContractSite, contractRows } from '../contract/contractRows'
import { signInNewSeller } from './signInNewSeller'

type SentRequest = Parameters<Transport>[0]

/**
 * Matches within the name, so a header such as x-csrf-token counts too.
 */
const SECRET_HEADER = /csrf|xsrf|authorization|__session/

/** A shorter cookie is the account's number or a preference. */
const SECRET_LENGTH = 20

/** The failures that the test has seen, with all that hangs on them. */
const failures: string[] = []

/**
 * Filled by connectToSite and emptied after the test, so a test that connects twice gets both
 * checks.
 */
const finalChecks: (() => Promise<void>)[] = []

// Every test that connects also proves that it left no file, and nothing of the session where it does not belong.
afterEach(async () => {
  try {
    // The list is emptied before the checks run, so one that fails is not run again after the next
    // test.
    for (const check of finalChecks.splice(0)) await check()
  } finally {
    failures.length = 0
    // The file check still reads the records of its spies, so they are restored after the checks
    // and not before. Being in `finally`, this happens even when a check fails, and the next test
    // starts with the real functions.
    jest.restoreAllMocks()
  }
})

/** A seller with the demo inventory, logged in to a new account on a local site, and that site's handler. */
export async function connectToSite<S extends ContractSite>(site: S, signedIn?: TestSeller) {
  const row: ContractRow = contractRows[site]
  const { countryCode = 'US' } = row
  const seller = signedIn ?? (await signInNewSeller({ countryCode }))
  await controls.addDemoInventory(seller)
  const logs = recordLogs()
  // Watching must begin before the handler is used below, so that the requests of getUser are
  // recorded as well.
  const { sent, rewriteAnswers, answerNext } = watchSiteRequests()
  const filesLeft = watchFiles()

  const account = siteAccount(localAddress('sites'), site)
  const { context } = fakeContext({
    userId: seller.uid,
    apiClient: APIClient(),
    getImageSize,
    ...row.context?.(account),
  })
  const handler = marketplaceHandlerRegistry[site](context) as CookieHandler
  const session = { cookies: (await account.logIn()).cookies, userAgent: 'Phone/1.0' }
  const connection: Connection = { ...session, ...(await handler.getUser({ ...session, countryCode })) }

  const items = `users/${seller.uid}/items`
  const inventory = (await controls.listDocuments(seller, items)).map(({ data }) => data as Item)
  const dress = inventory.find(({ itemID }) => itemID === 'demo_dress') as Item
  const allPhotos = inventory.flatMap(({ generalDetails }) => generalDetails.images)

  // This runs after the test, so it covers whatever the test sent, logged or failed with, and not
  // just the connecting.
  finalChecks.push(async () => {
    const tokens = sent.flatMap(({ headers }) =>
      Object.entries(headers).filter(([name]) => SECRET_HEADER.test(name)),
    )
    // Secrets are the long cookie values and the last 32 characters of the token headers. Taking
    // the end leaves out a scheme in front, such as 'Bearer '.
    const secrets = [
      ...Object.values(parseCookies(session.cookies)).filter(({ length }) => length >= SECRET_LENGTH),
      ...tokens.map(([, value]) => value.slice(-32)),
    ]
    // Requests to hosts that the row does not name for this site. The session has no business in
    // their headers or bodies.
    const elsewhere = sent.filter(({ url }) => !row.hosts.some((host) => host === siteOfAddress(url)))
    // For the site's own hosts just the address is searched, since their headers and bodies have
    // to carry the session. An address is searched wherever it leads, because secrets do not
    // belong in one.
    const seen = JSON.stringify([
      logs,
      failures,
      elsewhere.map(({ headers, ...request }) => [headers, bodyText(request)]),
      sent.map(({ url }) => url),
      await controls.requests(seller),
    ])
    expect(uniq(secrets).filter((secret) => seen.includes(secret))).toEqual([])
    expect(await filesLeft()).toEqual([])
  })

  /** The demo dress, ready to be listed. */
  function item(
    { overrides, marketplaceSpecifics, ...rest }: Partial<Listing<S>> = {},
    photoCount = row.fewestPhotos ?? 1,
  ): Item {
    const listing = dress.listings[site]
    // Photos are repeated when more are wanted than there are: 3 out of a stock of 2 gives the
    // first, the second and the first again. A count of 0 gives none.
    const images = Array.from(
      { length: photoCount },
      (_, index) => allPhotos[index % allPhotos.length] as ItemImage,
    )
    // Later layers win: the stored listing, then the values of the site's row, then those of the
    // caller. The nested objects are merged one by one, because a plain spread of `rest` or the
    // row would replace them whole and lose the stored fields.
    const changed = {
      ...listing,
      ...row.listing,
      categorySpecifics: { ...listing.categorySpecifics, ...row.listing.categorySpecifics },
      ...rest,
      overrides: { ...listing.overrides, ...row.listing.overrides, images, ...overrides },
      marketplaceSpecifics: {
        ...listing.marketplaceSpecifics,
        ...row.listing.marketplaceSpecifics,
        ...row.specificsOf?.(connection.user.id ?? ''),
        ...marketplaceSpecifics,
      },
    }
    // The dress is copied and not changed, so one call of `item` has no effect on the next.
    return {
      ...dress,
      generalDetails: { ...dress.generalDetails, images },
      listings: { ...dress.listings, [site]: changed },
    }
  }

  return {
    row,
    seller,
    account,
    context,
    handler,
    connection,
    inventory,
    logs,
    sent,
    /** The requests that hold a text, told as in a refusal. */
    sentWith: (text: string) => sent.filter((request) => describeRequest(request).includes(text)),
    rewriteAnswers,
    answerNext,
    item,
    list: (listed = item()) => handler.list({ ...connection, item: listed }),
    // The item is built anew with just the ID of the listing, so a handler that also needs its
    // address has to be called directly.
    delist: (listedID: string) => handler.delist({ ...connection, item: item({ listedID }) }),
    liveListings: async () => (await account.listings()).filter(({ status }) => status === 'live'),
    /** Makes the stored dress the item behind a listing. */
    markListed: (listedID: string) =>
      controls.updateDocument(seller, `${items}/demo_dress`, {
        [`listings.${site}.status`]: { listed: true },
        [`listings.${site}.listedID`]: listedID,
      }),
  }
}

const bodyText = ({ body = '' }: Pick<SentRequest, 'body'>) =>
  typeof body === 'string' ? body : Buffer.from(body).toString('latin1')

/**
 * A body of bytes is told as empty text, so `sentWith` finds an upload by its method and address
 * alone. A text body follows them, as in 'POST /api?x=1 {"a":1}'.
 */
function describeRequest({ method, url, body }: SentRequest) {
  const { pathname, search } = new URL(url)
  return `${method} ${pathname}${search} ${typeof body === 'string' ? body : ''}`
}

/** Jest has no device that could measure a picture. */
const getImageSize = async (path: string) => sharp(Buffer.from(await cachedFiles.read(path))).metadata()

function watchFiles() {
  // The spies let the calls through, so files are really written and removed while being counted.
  const write = jest.spyOn(cachedFiles, 'write')
  const remove = jest.spyOn(cachedFiles, 'remove')
  // A write resolves to the file's path, and the paths handed to `remove` are subtracted. Whatever
  // remains was left behind.
  return async () =>
    difference(await Promise.all(write.mock.results.map(({ value }) => value)), remove.mock.calls.flat())
}

function watchSiteRequests() {
  const network = jest.requireMock<{ fetch(url: string, init: object): Promise<Response> }>('expo/fetch')
  // Kept before the spy takes its place. Read later, it would be the spy, and a request would call
  // itself without end.
  const send = network.fetch
  const sent: SentRequest[] = []
  let rewrite: ((body: string) => string) | undefined

  const spy = jest.spyOn(network, 'fetch').mockImplementation(async (url, init) => {
    const request = { url, ...init } as SentRequest
    const { host } = new URL(url)
    // A request may go to one address and name the site in its host header. The record takes the
    // name from the header, so that tests and the final check see the site that was meant.
    sent.push({ ...request, url: url.replace(host, request.headers.host ?? host) })
    const response = await send(url, init)
    const isPhoto = response.headers.get('content-type')?.startsWith('image/')
    // Photos pass untouched, as reading them as text would spoil their bytes. An empty text
    // becomes null, because a Response with a status such as 204 throws when it is given a body,
    // even an empty one.
    return rewrite && !isPhoto ? new Response(rewrite(await response.text()) || null, response) : response
  })
  return {
    sent,
    /** For answers that no switch of a local site gives. */
    rewriteAnswers(change: typeof rewrite) {
      rewrite = change
    },
    // Replaces the whole call once, so that request neither reaches the site nor appears in
    // `sent`.
    answerNext: (answer: Response) => void spy.mockResolvedValueOnce(answer),
  }
}

/** The failure of an operation as it reaches the seller and the log. */
export async function failureOf(operation: Promise<unknown>) {
  // The error for an unexpected success is thrown in the first callback, which the second does not
  // catch, so the test fails with it instead of taking it for the failure it waited for.
  const error = await operation.then(
    () => Promise.reject(new Error('The operation was taken for a success')),
    (thrown: unknown) => thrown,
  )
  // Written out eight levels deep, so that secrets in nested causes or requests are found by the
  // final check.
  failures.push(inspect(error, { depth: 8 }))
  return { error, message: handleException(error).rawMessage }
}

export async function openPage(url: string) {
  const { status, body } = await requestSite({ url, method: 'GET', headers: {} })
  return { status, text: new TextDecoder().decode(body), digest: digestOf(body) }
}

const digestOf = (bytes: Uint8Array) => createHash('sha1').update(bytes).digest('hex')

/** The page shows these very photos, in this order. */
export async function expectPhotosOn(pageUrl: string, images: ItemImage[]) {
  // Addresses are taken in the order of the page and may be relative, so they are resolved against
  // the page's own address before they are opened.
  const paths = [...(await openPage(pageUrl)).text.matchAll(/<img src="([^"]+)"/g)].map(
    ([, path = '']) => path,
  )
  const digests = (urls: string[]) => Promise.all(urls.map(async (url) => (await openPage(url)).digest))
  // The site serves its photos under other addresses than the app, so contents are compared by
  // digest. Comparing the arrays also settles the number and the order.
  expect(await digests(paths.map((path) => new URL(path, pageUrl).href))).toEqual(
    await digests(images.map((image) => getImageURLToList(image, undefined, 'lg', true, 'jpg'))),
  )
}
