/*
 * Serves the calls that turn a draft into a listing and those that let a seller make offers to
 * members who liked it. A deposit opens a draft, adds photos to it one call at a time and then
 * submits it, while the draft's state is kept through Drafts between the calls. Each handler
 * passes through callerOf before it touches drafts or listings, and refusals leave as thrown HTTP
 * exceptions. The feed of likes supplies the buyer and listing identifiers that a negotiation
 * needs.
 */
import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import { brandByNumber, findBrand } from '../../catalogue/brands'
import { formatDollars } from '../frame/formatDollars'
import { receivePhoto } from '../frame/receivePhoto'
import type { SiteAccount } from '../frame/SiteAccounts'
import type { SiteEnv } from '../frame/SiteCalls'
import { photoPath, priceOf, type SiteListings } from '../frame/SiteListings'
import { LOCALE } from './accountPages'
import { Drafts } from './Drafts'
import { describeDraft } from './firstApi'
import { describeProduct, objectionTo } from './product'
import { vestiaireTree } from './vestiaireTree'

const OTHER_BRAND = '185'

/**
 * An address's position is appended to the account's identifier: account 42 gets 420 and 421.
 * Changing the order therefore gives an existing identifier to another address.
 */
const ADDRESSES = ['Home, 12 Alder Street', 'Studio, 480 Harbor Avenue']

/** Every account has the same two, under identifiers of its own. */
export const addressesOf = ({ id }: SiteAccount) =>
  ADDRESSES.map((label, index) => ({ addressId: Number(`${id}${index}`), label }))

type Call = Context<SiteEnv>

/**
 * The return type never lets callers write "?? refuse(...)" and use the value afterwards without a
 * further check.
 */
function refuse(detail: string, status: ContentfulStatusCode = 400): never {
  throw new HTTPException(status, { res: Response.json({ errors: { detail } }, { status }) })
}

/** The seller who calls. Some calls take the locale in their query, others in their headers. */
function callerOf(c: Call, localeIn: 'query' | 'headers'): SiteAccount {
  if (c.env.host.name !== 'vestiaire-api' || !c.var.session) refuse('Invalid session.', 401)
  const given = (name: string) =>
    localeIn === 'query' ? c.req.query(`x-${name}`) : c.req.header(`x-vc-${name}`)
  const locale = { currency: LOCALE.currency, language: LOCALE.language, siteid: LOCALE.site }
  // A locale value that is absent is refused like a wrong one, since undefined differs from what
  // is expected.
  if (Object.entries(locale).some(([name, value]) => given(name) !== value)) refuse('Unknown locale.')
  return c.var.session.account
}

function playValidationError(c: Call) {
  // Callers run this after callerOf, so a bad session or locale is reported before this refusal is
  // taken.
  const refusal = c.var.takeRefusal('validationError')
  if (refusal) refuse(refusal.detail ?? 'This value is not accepted.')
}

/** The REST API, which knows a session by the header "__session". */
export function secondApi(listings: SiteListings) {
  return new Hono<SiteEnv>().route('/', depositCalls(listings)).route('/', offerCalls(listings))
}

function depositCalls(listings: SiteListings) {
  return new Hono<SiteEnv>()
    .get('/users/addressV2', (c) => {
      const account = callerOf(c, 'headers')
      const addresses = c.var.takeRefusal('noAddresses') ? [] : addressesOf(account)
      return c.json({ data: addresses.map((address) => ({ address })) })
    })
    .post('/deposit/addPreduct', async (c) => {
      const drafts = new Drafts(listings, callerOf(c, 'query'))
      playValidationError(c)
      const { brand, otherBrand, universe, page } = await c.req.json<Record<string, string | undefined>>()
      // The call names the first and last parts of a category's identifier but not the middle one.
      // The "&" belongs to both tests: without it, universe 1 would also match an identifier that
      // starts with 12.
      const category = vestiaireTree
        .leaves()
        .find(({ id }) => id.startsWith(`${universe}&`) && id.endsWith(`&${page}`))
      const known = findBrand(brandByNumber, String(brand))
      // The number for other brands takes the seller's own text as the name. For the rest, the
      // brand found must carry exactly the number that was sent, or name stays empty and the call
      // is refused.
      const name = brand === OTHER_BRAND ? otherBrand : known?.value === brand && known?.label

      // Both refusals throw while the argument is being built, so no draft is opened for an
      // unknown category or brand.
      const draft = drafts.open({
        categoryId: category?.id ?? refuse('This category does not exist.'),
        brand: name || refuse('This brand does not exist.'),
      })
      return c.json({ data: { id: Number(draft.id), ...describeDraft(draft) } })
    })
    .post('/deposit/photos', async (c) => {
      const drafts = new Drafts(listings, callerOf(c, 'headers'))
      const parts = await c.req.parseBody()
      // The photo's number is the value of the part named like photo2Index, and the file is in the
      // part with that number. A value of 2 leads to the part photo2.
      const number = Number(Object.entries(parts).find(([name]) => /^photo\d+Index$/.test(name))?.[1])
      // A refusal taken here skips receivePhoto, so the file is not received at all.
      const id = !c.var.takeRefusal('refusedPhoto') && (await receivePhoto(listings, parts[`photo${number}`]))
      if (!id || number > VESTIAIRE.imageLimit) refuse('This photo is not accepted.')

      // Read only now: the photos that arrive together must not undo each other.
      const draft = drafts.findOpen(parts.productDraftId) ?? refuse('Unknown draft.', 404)
      // The other photos are carried over, and a photo sent again under the same number replaces
      // the earlier one.
      drafts.change(draft, { photos: { ...draft.photos, [number]: id } })
      return c.json({ data: { path: photoPath(id) } })
    })
    .put('/deposit/products/drafts/:id/submit', (c) => {
      const account = callerOf(c, 'headers')
      const drafts = new Drafts(listings, account)
      const draft = drafts.findOpen(c.req.param('id')) ?? refuse('Unknown draft.', 404)
      playValidationError(c)
      // The objection is found before the draft changes, so a refused draft keeps its state and
      // can be completed and submitted again.
      const objection = objectionTo(draft)
      if (objection) refuse(objection)

      drafts.change(draft, { state: 'submitted' })
      // The listing holds the fields in words for display and, under "sent", as the draft had
      // them. It gets a new identifier, which is the one returned, not the draft's.
      const { id } = listings.create(account, listings.newId('vestiaire'), {
        ...describeProduct(draft),
        status: c.var.takeRefusal('review') ? 'inReview' : 'live',
        sent: draft.fields,
      })
      return c.json({ data: { id: Number(id) } })
    })
}

function offerCalls(listings: SiteListings) {
  return new Hono<SiteEnv>()
    .get('/notification-feed/v2', (c) => {
      const likes = listings.likesOf(callerOf(c, 'query'))
      // Both numbers must be in the query: a missing one becomes NaN, and slice then gives an
      // empty page. Offset 20 and limit 20 give the likes at positions 20 to 39.
      const [offset, limit] = [Number(c.req.query('offset')), Number(c.req.query('limit'))]
      const data = likes.slice(offset, offset + limit).map(({ listing, buyer, at }) => ({
        eventType: 'article_like_chat',
        date: at,
        productLink: { path: `/chat/?id=${buyer.id}-${listing.id}&from=like` },
        productPicture: { url: new URL(listing.photos[0] ?? '', VESTIAIRE.baseUrl).href },
      }))
      // The count is that of this page, not of all likes, so a count below the limit marks the
      // last page.
      return c.json({ data, meta: { count: data.length, limit } })
    })
    .post('/products/:id/negotiations', async (c) => {
      const { username } = callerOf(c, 'query')
      const {
        sellerCurrency,
        buyerId,
        offerInWholeNumber: offer,
      } = await c.req.json<Record<string, string>>()
      playValidationError(c)
      const product = listings.find('vestiaire', c.req.param('id'))
      // Another seller's listing gets the same answer as one that does not exist or is no longer
      // live.
      if (product?.seller !== username || product.status !== 'live') refuse('Product not found.', 404)
      // The like also supplies the buyer's username, under which the offer is stored; the call
      // itself carries just an identifier.
      const like = product.likes?.find(({ buyer }) => buyer.id === buyerId)
      if (!like) refuse('This member has not liked the product.')
      // The offer must be a whole number without a leading zero: "45" passes, while "0", "045",
      // "45.5" and an absent offer do not.
      if (sellerCurrency !== LOCALE.currency || !/^[1-9]\d*$/.test(offer ?? '')) refuse('Invalid offer.')
      // An offer equal to the price is refused too: for a price of 100, the highest offer is 99.
      if (Number(offer) >= priceOf(product)) refuse('An offer must be below the price.')

      listings.addOffers(product, [{ buyer: like.buyer.username, price: formatDollars(Number(offer)) }])
      return c.json({ data: {} })
    })
}
