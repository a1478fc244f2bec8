/*
 * Decides what becomes of a stored listing when something happens to it. `transition` takes the
 * first row of a table that fits the event and the listing; the conditions only read, and the
 * changes return the fields to replace, so that storing them is left to the caller. An attempt
 * first claims the listing, which notes its ID and the status to fall back on. Its outcome is
 * later compared with that claim, so that a sale or the seller's word in between is not
 * overwritten. Fields are replaced whole, so a change that adds to a list or to the dates must
 * carry the old entries along.
 */
import type { ListingClaim, StoredListing } from '../item/Listing'
import type { ListingAttemptMessage } from '../item/ListingAttemptMessage'
import type { ListingStatusKey } from '../item/ListingStatus'
import { listOrEmpty } from '../storedValues'
import type { ListingEvent, ListingEvents } from './ListingEvent'
import {
  extraListingWarning,
  getPrevStatus,
  isOnSale,
  isSold,
  isUnderWay,
  messagesIn,
  noAnswerWarning,
  statusOf,
  unshownListings,
} from './listingState'

/** Why what was asked for does not happen. */
export type Objection = 'needless' | 'underWay' | 'sold' | 'mayBeListed' | 'changed'

/** The fields to replace, each whole, or the reason why none is. */
type Verdict = { change: StoredListing; objection?: Objection }

type EventType = keyof ListingEvents

interface Case<Type extends EventType = EventType> {
  /** As it is stored at this moment. */
  listing: StoredListing
  event: ListingEvent<Type>
  marketplaceID: string
  now: number
}

/**
 * Only the truth of what `when` returns counts, so a condition may simply yield an identifier. A
 * text as the second part is an objection, a function makes the change.
 */
type Row<Type extends EventType> = [
  when: (given: Case<Type>) => unknown,
  then: Objection | ((given: Case<Type>) => StoredListing),
]

/** For each event the first row that fits holds. Where none does, nothing changes. */
const TRANSITIONS: { [Type in EventType]: Row<Type>[] } = {
  claimToList: [
    [underWay, 'underWay'],
    [({ listing }) => listing.status?.listed, 'needless'],
    [({ event }) => event.hasSoldOut, 'sold'],
    [soldUnseen, 'sold'],
    [warnedUnseen, 'mayBeListed'],
    [always, toClaimed],
  ],
  claimToDelist: [
    [underWay, 'underWay'],
    [soldUnseen, 'needless'],
    [({ listing }) => listing.listedID || listing.status?.listed, toClaimed],
    [warned, 'mayBeListed'],
    [always, 'needless'],
  ],

  listed: [
    [heldByAttempt, toListed],
    [knownAlready, release],
    [({ listing }) => isUnderWay(listing) || isSold(listing) || listing.status?.listed, warnOfExtraListing],
    [always, toListed],
  ],
  delisted: [
    [({ listing, event }) => isSold(listing) && listing.listedID === event.listedID, toSoldWithoutPage],
    [heldByAttempt, toDelisted],
    [({ listing, event }) => listing.status?.listed && listing.listedID === event.listedID, toDelisted],
    [always, forgetExtraListing],
  ],
  refused: [
    [heldByAttempt, toFailed],
    [always, release],
  ],
  unanswered: [
    [heldByAttempt, toFailed],
    [({ event }) => event.action === 'list', warnOfOpenOutcome],
    [always, release],
  ],
  // Without its claim, the seller has since said what became of it.
  interrupted: [
    [heldByAttempt, toFailed],
    [(given) => claimedByAttempt(given) && given.event.action === 'list', warnOfOpenOutcome],
    [always, release],
  ],

  markedListed: [
    [({ listing, event }) => !asSeen({ listing, event }) && listing.listedID !== event.listedID, 'changed'],
    [soldUnseen, 'changed'],
    [always, (given) => ({ ...settle(given), ...toListed(given) })],
  ],
  markedNotListed: [
    [(given) => !asSeen(given) && statusOf(given.listing) !== 'notListed', 'changed'],
    [({ listing }) => isSold(listing), settle],
    [always, toNotListed],
  ],

  sold: [
    // A listing that went up after the seller looked is not the one that sold, and is still on sale.
    [(given) => isOnSale(given.listing) && sameListing(given), toSold],
    [({ listing, event }) => isSold(listing) && event.isToRelist, toDelisted],
  ],
  // An attempt notes its own failure, but without a connection there is none.
  leftUp: [[(given) => isSold(given.listing) && sameListing(given) && !hasFailedToDelist(given), toLeftUp]],
}

/** Every change that the app makes to a listing's status. */
export function transition<Type extends EventType>(given: Case<Type>): Verdict {
  const rows: Row<Type>[] = TRANSITIONS[given.event.type]
  // The order of the rows decides: a listed item that has also sold out answers `claimToList` with
  // "needless", as that row stands before "sold".
  const then = rows.find(([when]) => when(given))?.[1]
  // Without a fitting row the change is empty and there is no objection, as when `sold` meets a
  // listing that is not listed.
  return typeof then === 'string' ? { change: {}, objection: then } : { change: then?.(given) ?? {} }
}

// The conditions.

type WithSeen = { listing: StoredListing; event: { seen: StoredListing } }
type WithAttempt = { listing: StoredListing; event: { attemptID: string } }

function always() {
  return true
}

function underWay({ listing }: Case) {
  return isUnderWay(listing)
}

/**
 * A missing, null or empty identifier counts as the same, since `toDelisted` stores null and
 * `toNotListed` an empty text.
 */
function sameListing({ listing, event }: WithSeen) {
  return (listing.listedID || '') === (event.seen.listedID || '')
}

/**
 * The identifier alone is not enough: a listing that sells keeps it, while its status changes.
 */
function asSeen(given: WithSeen) {
  return sameListing(given) && statusOf(given.listing) === statusOf(given.event.seen)
}

/**
 * Whoever saw the listing as sold may still list it again or have its page taken down.
 */
function soldUnseen({ listing, event }: WithSeen) {
  return isSold(listing) && !isSold(event.seen)
}

function warned({ listing, marketplaceID }: Case) {
  return unshownListings(listing, marketplaceID).length > 0
}

/**
 * A warning that the seller saw does not stop her: with one stored and one seen the claim goes on,
 * with two stored and one seen it does not.
 */
function warnedUnseen({ listing, event, marketplaceID }: Case<'claimToList'>) {
  return unshownListings(listing, marketplaceID).length > unshownListings(event.seen, marketplaceID).length
}

function claimedByAttempt({ listing, event }: WithAttempt) {
  return listing.claim?.attemptID === event.attemptID
}

/** Neither a sale nor the seller has come between. */
function heldByAttempt(given: WithAttempt) {
  const { listing } = given
  // A sold listing keeps its status while its page is taken down, so it never looks under way. If
  // the claim notes "sold" and the status is "sold", the attempt still holds; if it notes
  // "listed", a sale has come between.
  const isSoldAsBefore = isSold(listing) && listing.claim?.previousStatus === statusOf(listing)
  return claimedByAttempt(given) && (isUnderWay(listing) || isSoldAsBefore)
}

/** A delisting keeps the address. */
function knownAlready({ listing, event }: Case<'listed' | 'markedListed'>) {
  // `toDelisted` clears the identifier, so the address must also be compared. Otherwise a late
  // `listed` would put a listing that has since been taken down back to listed.
  return listing.listedID === event.listedID || (event.listingURL && listing.listingURL === event.listingURL)
}

function hasFailedToDelist({ listing }: Case) {
  return messagesIn(listing.delistingAttemptMessages).length > 0
}

// The changes.

type FailureCase = Case<'refused' | 'unanswered' | 'interrupted'>

/**
 * The earlier dates are copied, or they would be lost: `{ listed: 100 }` that reaches "notListed"
 * at 200 becomes `{ listed: 100, notListed: 200 }`.
 */
function reach(key: ListingStatusKey, { listing, now }: Pick<Case, 'listing' | 'now'>): StoredListing {
  return { status: { [key]: true }, lastStatusDate: { ...listing.lastStatusDate, [key]: now } }
}

function toClaimed({ listing, event }: Case<'claimToList' | 'claimToDelist'>): StoredListing {
  const { attemptID } = event
  // `toFailed` goes back to `previousStatus`: a delisting of a listed item notes "listed" and, if
  // refused, ends there again.
  const claim: ListingClaim =
    event.type === 'claimToList'
      ? { attemptID, status: 'listing', previousStatus: getPrevStatus(listing, 'notListed') }
      : { attemptID, status: 'delisting', previousStatus: statusOf(listing) }
  // What has sold stays sold while its page is taken down.
  return claim.status === 'delisting' && isSold(listing)
    ? { claim }
    : { status: { [claim.status]: true }, claim }
}

/**
 * The claim of another attempt stays, as that one has yet to end.
 */
function release(given: WithAttempt): StoredListing {
  return claimedByAttempt(given) ? { claim: null } : {}
}

function toListed(given: Case<'listed' | 'markedListed'>): StoredListing {
  const { listing, event } = given
  // The seller listed against the warning that she saw. A listing that is known to be live is still there.
  const outlasts = ({ code }: ListingAttemptMessage) =>
    event.type === 'listed' && (code === 'extraListing' || (code && !heldByAttempt({ listing, event })))
  // Of the old messages, a held attempt that ends well keeps an "extraListing" warning and drops
  // "mayBeListed"; one that no longer holds keeps both. Messages without a code go in either case.
  // For `markedListed` none stays, and marking a listing that is already known adds no listing
  // date.
  return {
    ...reach('listed', given),
    ...(event.type === 'listed' || !knownAlready({ ...given, event }) ? listedToday(given) : {}),
    claim: null,
    listedID: event.listedID ?? null,
    listingURL: event.listingURL ?? '',
    marketplaceAccount: event.marketplaceAccount ?? null,
    listingAttemptMessages: [
      ...messagesIn(listing.listingAttemptMessages).filter(outlasts),
      ...(event.listingAttemptMessages ?? []),
    ],
    delistingAttemptMessages: withoutWarnings(listing.delistingAttemptMessages),
  }
}

/** The day of the first listing stays, whatever follows. */
export function listedToday({ listing, now }: Pick<Case, 'listing' | 'now'>) {
  // Listed at 100 and again at 200, an item has `dateListed` 100 and `lastDateListed` `[100,
  // 200]`.
  return {
    dateListed: listing.dateListed ?? now,
    lastDateListed: [...listOrEmpty(listing.lastDateListed), now],
  }
}

/**
 * `listingURL` is left as it is, since `knownAlready` needs it, and so are the warnings about
 * further listings.
 */
function toDelisted(): StoredListing {
  return { status: { delisted: true }, claim: null, listedID: null, delistingAttemptMessages: [] }
}

/**
 * The status is left out, so the listing stays sold. The null identifier tells
 * `marketplacesOnSale` that the page is gone.
 */
function toSoldWithoutPage(): StoredListing {
  return { claim: null, listedID: null, delistingAttemptMessages: [] }
}

function toSold({ listing, event }: Case<'sold'>): StoredListing {
  // Until the next unit is up, nothing is on sale there.
  if (event.isToRelist) return toDelisted()
  // The claim stays, and with it the status before the sale, by which `heldByAttempt` sees that
  // the attempt was overtaken. The identifier stays too, so that the page can still be taken down.
  return {
    status: { sold: true },
    delistingAttemptMessages: withoutWarnings(listing.delistingAttemptMessages),
  }
}

/**
 * This replaces the whole list, which loses nothing, as its row demands that there are no
 * delisting messages yet.
 */
function toLeftUp({ event, now }: Case<'leftUp'>): StoredListing {
  return { delistingAttemptMessages: [ofDelisting({ type: 'error', message: event.message }, now)] }
}

/**
 * Unlike after a delisting, the address goes too. A late `listed` is then not taken for a known
 * one, and marks the listing as listed.
 */
function toNotListed(given: Case<'markedNotListed'>): StoredListing {
  return { ...settle(given), ...reach('notListed', given), listedID: '', listingURL: '' }
}

/** The seller's own word ends every doubt. */
function settle({ listing }: Case): StoredListing {
  // Without its claim, an attempt that is later refused changes nothing.
  return {
    claim: null,
    listingAttemptMessages: withoutWarnings(listing.listingAttemptMessages),
    delistingAttemptMessages: [],
  }
}

function toFailed(given: FailureCase): StoredListing {
  const { listing, event, marketplaceID, now } = given
  const { action, marketplaceAccount = null } = event
  const previousStatus = listing.claim?.previousStatus ?? 'notListed'
  // Only a refusal brings its own text. The other two leave the outcome open and get a warning
  // with a code, which later failures do not push out.
  const failure: ListingAttemptMessage =
    event.type === 'refused'
      ? { type: 'error', message: event.message }
      : noAnswerWarning(action, marketplaceID)

  // A failed delisting leaves `lastStatusDate` alone, since the listing never left its earlier
  // status; a failed listing dates its return.
  if (action === 'delist') {
    const messages = withMessage(listing.delistingAttemptMessages, ofDelisting(failure, now))
    return { status: { [previousStatus]: true }, claim: null, delistingAttemptMessages: messages }
  }
  return {
    ...reach(previousStatus, given),
    claim: null,
    marketplaceAccount,
    listingAttemptMessages: withMessage(listing.listingAttemptMessages, { ...failure, marketplaceAccount }),
  }
}

/**
 * Here the attempt no longer holds the listing, so the status stays and only the doubt is noted.
 * The rows let only the action "list" through.
 */
function warnOfOpenOutcome(given: FailureCase): StoredListing {
  return warn(given, noAnswerWarning('list', given.marketplaceID))
}

/**
 * The listing has room for one identifier, so that of the further one goes into the warning, where
 * `forgetExtraListing` finds it once that listing is taken down.
 */
function warnOfExtraListing(given: Case<'listed'>): StoredListing {
  return warn(given, extraListingWarning(given.marketplaceID, given.event))
}

function warn(given: WithAttempt, warning: ListingAttemptMessage): StoredListing {
  return {
    ...release(given),
    listingAttemptMessages: withMessage(given.listing.listingAttemptMessages, warning),
  }
}

function forgetExtraListing(given: Case<'delisted'>): StoredListing {
  const messages = messagesIn(given.listing.listingAttemptMessages)
  // With warnings for 7 and 8, the delisting of 7 leaves the one for 8. Messages that name no
  // listing stay.
  const others = messages.filter(({ listedID }) => !listedID || listedID !== given.event.listedID)
  return { ...release(given), ...(others.length < messages.length && { listingAttemptMessages: others }) }
}

export const ofDelisting = (failure: ListingAttemptMessage, timestamp: number): ListingAttemptMessage => ({
  ...failure,
  timestamp,
  origin: 'serviceDelist',
})

/** A new message takes the place of the last one, but not of a warning. */
function withMessage(stored: ListingAttemptMessage[] | undefined, added: ListingAttemptMessage) {
  // With a plain "A" and a warning "B" stored, adding "C" gives B and C. Adding "B" again gives it
  // once, at the end.
  return [...messagesIn(stored).filter(({ code, message }) => code && message !== added.message), added]
}

function withoutWarnings(stored: ListingAttemptMessage[] | undefined) {
  return messagesIn(stored).filter(({ code }) => !code)
}
