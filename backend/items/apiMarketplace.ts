// What the web API does at the marketplaces that it serves: here, at their local sites.
import type { ListingAttemptMessage } from '#/model/item/ListingAttemptMessage'
import type { StableStatusKey } from '#/model/item/ListingStatus'
import { getPrevStatus, isSold } from '#/model/listing/listingState'
import { listedToday } from '#/model/listing/transition'
import type { Backend } from '../Backend'
import type { Seller } from '../Seller'
import type { RefusalKind } from '../sites/frame/Refusal'
import type { SiteAccount } from '../sites/frame/SiteAccounts'
import { listingUrlOf, SITES } from '../sites/sites'
import { WebApiError } from '../webApi/WebApiError'
import type { WebAppMarketplace } from '../webApp/connectMarketplace'
import type { OpenItem } from './itemDocuments'
import { listingContent } from './listingContent'

/**
 * What one attempt at one marketplace works on. `document` must be the seller's own open item,
 * because outcomes are written back through it.
 */
export interface Job {
  backend: Backend
  seller: Seller
  marketplace: WebAppMarketplace
  document: OpenItem
}

/**
 * The part of a stored connection that is read here. Everything is optional, as marketplaces name
 * the account by different fields.
 */
interface ConnectionDocument {
  user?: { UserID?: string; loginName?: string; username?: string }
  token?: { revoked?: boolean }
}

/** The marketplace will not do it, for this reason. */
export class Refused extends WebApiError {
  constructor(reason: string) {
    super(400, reason)
  }
}

/**
 * Shared by a session that the site refuses and a token that is marked as revoked, so the seller
 * reads the same advice in both cases.
 */
const expired = (name: string) =>
  `Your ${name} connection has expired. Please reconnect your account and try again.`

/**
 * The order counts: `takeRefusalText` tries the kinds from top to bottom and stops at the first
 * that is switched on.
 */
export const REFUSAL_TEXTS = {
  expiredSession: expired,
  rateLimit: (name) => `${name} is getting too many requests. Please try again in a minute.`,
  validationError: (name) => `${name} did not accept this request.`,
  refusedPhoto: (name) => `${name} did not accept one of the photos.`,
} satisfies Partial<Record<RefusalKind, (name: string) => string>>

type Action = 'list' | 'delist' | 'likes' | 'offer'

/** Why the site turns the account's request away, if a refusal is switched on. */
export function takeRefusalText(
  { siteAccounts }: Backend,
  account: SiteAccount,
  action: Action,
  texts = REFUSAL_TEXTS,
) {
  for (const [kind, text] of Object.entries(texts)) {
    // Photos matter to listing alone. The kind is passed over before the site is asked, so a
    // delisting does not take a refusal meant for a listing.
    if (kind === 'refusedPhoto' && action !== 'list') continue
    const refusal = siteAccounts.takeRefusal(account, kind as RefusalKind, `POST /${action}`)
    // The refusal's own detail goes before the general text; an empty detail falls back to that
    // text.
    if (refusal) return refusal.detail || text(SITES[account.site].name)
  }
  return undefined
}

/** The account of the seller's connection, unless the marketplace turns the request away. */
export function admittedAccount(
  { backend, seller, marketplace }: Omit<Job, 'document'>,
  action: Action,
): SiteAccount {
  const { name } = SITES[marketplace]
  const path = `users/${seller.uid}/connections/${marketplace}`
  // A seller who never connected has no document here, and `{}` leads to the refusal for a missing
  // name below.
  const { user, token } = backend.documents[seller.region].get<ConnectionDocument>(path) ?? {}
  const username = user?.UserID ?? user?.loginName ?? user?.username
  if (!username) throw new Refused(`Your ${name} account is not connected. Please connect it and try again.`)
  // The stored connection is judged before the site's account is opened, so a revoked one never
  // reaches the switched-on refusals.
  if (token?.revoked) throw new Refused(expired(name))

  const account = backend.siteAccounts.open(marketplace, username)
  const refusal = takeRefusalText(backend, account, action)
  if (refusal) throw new Refused(refusal)
  return account
}

/**
 * Turns a refusal into a message for the seller. Any other error is thrown again, and since the
 * callers ask for the messages before they write, such an error leaves the item as it was.
 */
function messagesOf(error: unknown): ListingAttemptMessage[] {
  if (!(error instanceof Refused)) throw error
  return [{ type: 'error', message: error.message }]
}

/**
 * Puts the item up at the site and records that in its document. It returns either the ID and
 * address of the listing or the messages that say why there is none; a refusal does not throw.
 */
export function listOn(
  job: Job,
  options: { previousStatusKey: StableStatusKey; useMarketplaceImages: boolean },
) {
  const { backend, seller, marketplace, document } = job
  const stored = document.item.listings?.[marketplace] ?? {}
  const { status, listedID, listingURL } = stored
  // A repeated call gives the existing listing instead of making a second one.
  if (status?.listed && listedID) return { listedID, listingURL }
  // The stored status is sold, but the one that the caller started from is not: a sale came in
  // between. If the caller started from a sold status, the listing goes on. The refusal is
  // returned without being written to the item.
  if (isSold({ status }) && !isSold({ status: { [options.previousStatusKey]: true } })) {
    return {
      listingAttemptMessages: messagesOf(
        new Refused('This item has sold in the meantime, so it was not listed.'),
      ),
    }
  }

  try {
    const account = admittedAccount(job, 'list')
    const country = seller.region === 'eu' ? 'UK' : 'US'
    const content = listingContent(document.item, marketplace, { ...options, country })
    // `listingContent` gives an empty price for anything not above zero, so an item at 0 is turned
    // away here, before the site gets a listing.
    if (!content.title || !content.price || content.photos.length === 0) {
      throw new Refused(`${SITES[marketplace].name} needs a title, a price and a photo.`)
    }

    // Created only after the account was admitted and the content checked, since nothing below
    // takes a listing back.
    const listing = backend.siteListings.create(account, backend.siteListings.newId(marketplace), {
      ...content,
      status: 'live',
      sent: stored,
    })
    const listed = { listedID: listing.id, listingURL: listingUrlOf(listing, country) }
    const now = Date.now()
    // Messages of earlier attempts are emptied, so that an old error does not stand beside a live
    // listing. The dot in the last key leads into `lastStatusDate`, as `updateListing` splits it.
    document.updateListing(marketplace, {
      ...listed,
      status: { listed: true },
      marketplaceAccount: { id: account.id, username: account.username, email: account.email },
      listingAttemptMessages: [],
      delistingAttemptMessages: [],
      ...listedToday({ listing: stored, now }),
      'lastStatusDate.listed': now,
    })
    return listed
  } catch (error) {
    const listingAttemptMessages = messagesOf(error)
    // The attempt is over, so the item gets back a settled status along with the reason.
    document.updateListing(marketplace, {
      status: { [getPrevStatus({ status }, options.previousStatusKey)]: true },
      listingAttemptMessages,
    })
    return { listingAttemptMessages }
  }
}

/**
 * Takes the listing down at the site and forgets its ID. A sold item goes the same way but keeps
 * its status, and the answer is then "sold".
 */
export function delistFrom(job: Job) {
  const { backend, marketplace, document } = job
  const { status, listedID } = document.item.listings?.[marketplace] ?? {}
  const outcome = isSold({ status }) ? 'sold' : 'delisted'
  // Nothing is left to do. A sold item that still has an ID goes on, so that the ID is cleared;
  // the next call then ends here.
  if (!listedID && (status?.delisted || outcome === 'sold')) return { status: outcome }

  try {
    const account = admittedAccount(job, 'delist')
    if (!listedID)
      throw new Refused("We don't have your listing ID to delist it. Make sure your item is listed")

    // A listing that the site does not know is not for sale there either.
    const live = backend.siteListings.find(marketplace, listedID)
    // The connection may have moved to another account since the item was listed; that account
    // must not end a listing of the earlier one.
    if (live && live.seller !== account.username) {
      throw new Refused(`This listing belongs to another ${SITES[marketplace].name} account.`)
    }
    // A sale at the site is kept: marking it as delisted would lose it.
    if (live && live.status !== 'sold') backend.siteListings.update(live, { status: 'delisted' })

    document.updateListing(marketplace, {
      status: outcome === 'sold' ? status : { delisted: true },
      listedID: null,
      delistingAttemptMessages: [],
      'lastStatusDate.delisted': Date.now(),
    })
    return { status: outcome }
  } catch (error) {
    const delistingAttemptMessages = messagesOf(error)
    // Status and ID stay as they are, so the delisting can be tried again.
    document.updateListing(marketplace, { delistingAttemptMessages })
    return { status: 'error', delistingAttemptMessages }
  }
}
