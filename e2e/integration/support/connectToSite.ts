import './startApp'
import { createHash } from 'node:crypto'
import { uniq } from 'es-toolkit'
import { APIClient } from '#/core/context/APIClient'
import { parseCookies } from '#/core/cookies/cookieText'
import { handleException } from '#/core/errors/handleException'
import { recordLogs } from '#/core/logging/recordLogs.testing'
import { localAddress } from '#/core/settings/localAddress'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { marketplaceHandlerRegistry } from '#/marketplaces/adapters/marketplaceHandlerRegistry'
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
import { signInNewSeller } from './signInNewSeller'

type Site = 'mercari' | 'poshmark'

type SentRequest = Parameters<Transport>[0]

/** What the demo dress lacks to be listed. */
const SPECIFICS = {
  poshmark: { originalPrice: '120' },
  mercari: {
    shipping: { deliveryMethod: 'mercari_shipping', payerId: '1', carrierId: '1866', location: '97214' },
    mercariLocalInformation: '12 Alder St Portland 97214',
  },
}

const SECRET_HEADER = /csrf|xsrf|authorization/

const finalChecks: (() => Promise<void>)[] = []

// Every test that connects also proves that it left nothing of the session where it does not belong.
afterEach(async () => {
  try {
    for (const check of finalChecks.splice(0)) await check()
  } finally {
    jest.restoreAllMocks()
  }
})

/** A seller with the demo inventory, logged in to a new account on a local site, and that site's handler. */
export async function connectToSite<S extends Site>(site: S, signedIn?: TestSeller) {
  const seller = signedIn ?? (await signInNewSeller())
  await controls.addDemoInventory(seller)
  const logs = recordLogs()
  const { sent, rewriteAnswers, answerNext } = watchSiteRequests()

  const account = siteAccount(localAddress('sites'), site)
  const { context } = fakeContext({ userId: seller.uid, apiClient: APIClient() })
  const handler = marketplaceHandlerRegistry[site](context) as CookieHandler
  const session = { cookies: (await account.logIn()).cookies, userAgent: 'Phone/1.0' }
  const connection: Connection = { ...session, ...(await handler.getUser({ ...session, countryCode: 'US' })) }

  const items = `users/${seller.uid}/items`
  const inventory = (await controls.listDocuments(seller, items)).map(({ data }) => data as Item)
  const dress = inventory.find(({ itemID }) => itemID === 'demo_dress') as Item
  const allPhotos = inventory.flatMap(({ generalDetails }) => generalDetails.images)

  finalChecks.push(async () => {
    const tokens = sent.flatMap(({ headers }) =>
      Object.entries(headers).filter(([name]) => SECRET_HEADER.test(name)),
    )
    const secrets = [
      ...Object.values(parseCookies(session.cookies)),
      ...tokens.map(([, value]) => value.slice(-32)),
    ]
    const elsewhere = sent.filter(({ url }) => !url.startsWith(marketplaceOrigins[site]))
    const seen = JSON.stringify([
      logs,
      elsewhere,
      sent.map(({ url }) => url),
      await controls.requests(seller),
    ])
    expect(uniq(secrets).filter((secret) => seen.includes(secret))).toEqual([])
  })

  /** The demo dress, ready to be listed. */
  function item(
    { overrides, marketplaceSpecifics, ...rest }: Partial<Listing<S>> = {},
    photoCount = 1,
  ): Item {
    const listing = dress.listings[site]
    const images = Array.from(
      { length: photoCount },
      (_, index) => allPhotos[index % allPhotos.length] as ItemImage,
    )
    const changed = {
      ...listing,
      ...rest,
      overrides: { ...listing.overrides, images, ...overrides },
      marketplaceSpecifics: { ...listing.marketplaceSpecifics, ...SPECIFICS[site], ...marketplaceSpecifics },
    }
    return {
      ...dress,
      generalDetails: { ...dress.generalDetails, images },
      listings: { ...dress.listings, [site]: changed },
    }
  }

  return {
    seller,
    account,
    context,
    handler,
    connection,
    inventory,
    logs,
    sent,
    rewriteAnswers,
    answerNext,
    item,
    list: (listed = item()) => handler.list({ ...connection, item: listed }),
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

function watchSiteRequests() {
  const network = jest.requireMock<{ fetch(url: string, init: object): Promise<Response> }>('expo/fetch')
  const send = network.fetch
  const sent: SentRequest[] = []
  let rewrite: ((body: string) => string) | undefined

  const spy = jest.spyOn(network, 'fetch').mockImplementation(async (url, init) => {
    const request = { url, ...init } as SentRequest
    const { host } = new URL(url)
    sent.push({ ...request, url: url.replace(host, request.headers.host ?? host) })
    const response = await send(url, init)
    return rewrite ? new Response(rewrite(await response.text()), response) : response
  })
  return {
    sent,
    /** For answers that no switch of a local site gives. */
    rewriteAnswers(change: typeof rewrite) {
      rewrite = change
    },
    answerNext: (answer: Response) => void spy.mockResolvedValueOnce(answer),
  }
}

/** The failure of an operation as it reaches the seller and the log. */
export async function failureOf(operation: Promise<unknown>) {
  const error = await operation.then(
    () => Promise.reject(new Error('The operation was taken for a success')),
    (thrown: unknown) => thrown,
  )
  return { error, message: handleException(error).rawMessage }
}

export async function openPage(url: string) {
  const { status, body } = await requestSite({ url, method: 'GET', headers: {} })
  return { status, text: new TextDecoder().decode(body), digest: digestOf(body) }
}

const digestOf = (bytes: Uint8Array) => createHash('sha1').update(bytes).digest('hex')

/** The page shows these very photos, in this order. */
export async function expectPhotosOn(pageUrl: string, images: ItemImage[]) {
  const paths = [...(await openPage(pageUrl)).text.matchAll(/<img src="([^"]+)"/g)].map(
    ([, path = '']) => path,
  )
  const digests = (urls: string[]) => Promise.all(urls.map(async (url) => (await openPage(url)).digest))
  expect(await digests(paths.map((path) => new URL(path, pageUrl).href))).toEqual(
    await digests(images.map((image) => getImageURLToList(image, undefined, 'lg', true, 'jpg'))),
  )
}
