import type { Backend } from '../Backend'
import type { OpenItem } from '../items/itemDocuments'
import type { SiteListing } from '../sites/frame/SiteListings'
import type { SiteName } from '../sites/frame/SiteName'
import { SITES } from '../sites/sites'

const REFUSAL_TEXTS = {
  expiredSession: (name: string) => `You are logged out of ${name} on your computer.`,
  rateLimit: (name: string) => `${name} is getting too many requests. Please try again in a minute.`,
  validationError: (name: string) => `${name} did not accept this request.`,
}

function refusalOf({ siteAccounts }: Backend, { site, seller }: SiteListing): string | undefined {
  const account = siteAccounts.open(site, seller)
  for (const [kind, text] of Object.entries(REFUSAL_TEXTS)) {
    const refusal = siteAccounts.takeRefusal(account, kind, 'POST /delist')
    if (refusal) return refusal.detail || text(SITES[site].name)
  }
  return undefined
}

/** What the browser extension does with the session on the seller's computer. */
export function delistByComputer(backend: Backend, { item, updateListing }: OpenItem, site: SiteName) {
  const { siteListings } = backend
  const fail = (message: string) =>
    updateListing(site, {
      delistingAttemptMessages: [{ type: 'error', message, origin: 'extension', timestamp: Date.now() }],
    })

  const listedID = String(item.listings?.[site]?.listedID ?? '')
  const listing = siteListings.find(site, listedID) ?? siteListings.withSlug(site, listedID)
  const refusal = listing ? refusalOf(backend, listing) : `This listing was not found on ${SITES[site].name}.`
  if (refusal) return fail(refusal)

  if (listing && listing.status !== 'sold') siteListings.update(listing, { status: 'delisted' })
  updateListing(site, {
    status: { delisted: true },
    listedID: null,
    delistingAttemptMessages: [],
    'lastStatusDate.delisted': Date.now(),
  })
}
