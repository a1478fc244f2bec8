/*
 * Takes a listing off its site and then records the outcome on the item, as a claim followed by a
 * refusal or a delisting. Whether there is a `message` decides both: with one, the site's page
 * stays as it is and the item gets the refusal.
 */
import { isSold } from '#/model/listing/listingState'
import type { Backend } from '../Backend'
import { REFUSAL_TEXTS, takeRefusalText } from '../items/apiMarketplace'
import type { OpenItem } from '../items/itemDocuments'
import { randomId } from '../randomId'
import type { SiteListing } from '../sites/frame/SiteListings'
import type { SiteName } from '../sites/frame/SiteName'
import { SITES } from '../sites/sites'
import { transitionListing } from './transitionListing'

/**
 * The spread has to come first, so that the text below replaces the general one.
 */
const TEXTS_ON_COMPUTER = {
  ...REFUSAL_TEXTS,
  expiredSession: (name: string) => `You are logged out of ${name} on your computer.`,
}

const refusalOf = (backend: Backend, { site, seller }: SiteListing) =>
  takeRefusalText(backend, backend.siteAccounts.open(site, seller), 'delist', TEXTS_ON_COMPUTER)

/** What the browser extension does with the session on the seller's computer. */
export function delistByComputer(backend: Backend, document: OpenItem, site: SiteName): void {
  const { siteListings } = backend
  const seen = document.item.listings?.[site] ?? {}
  const { listedID } = seen
  const onSite = siteListings.listedAs(site, listedID)
  // A listing that the item holds as sold may be gone from the site, and then counts as delisted.
  // Any other that is missing is refused.
  const notFound = isSold(seen) ? undefined : `This listing was not found on ${SITES[site].name}.`
  const message = onSite ? refusalOf(backend, onSite) : notFound
  // A page that has sold stays sold, though the item's transition is still `delisted`.
  if (onSite && onSite.status !== 'sold' && !message) siteListings.update(onSite, { status: 'delisted' })

  const attemptID = randomId()
  transitionListing(
    document,
    site,
    { type: 'claimToDelist', attemptID, seen },
    message
      ? { type: 'refused', attemptID, action: 'delist', message }
      : { type: 'delisted', attemptID, listedID },
  )
}
