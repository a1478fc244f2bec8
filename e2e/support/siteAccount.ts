import { randomId } from '../../backend/randomId'
import type { Refusal } from '../../backend/sites/frame/Refusal'
import type { SiteAccount } from '../../backend/sites/frame/SiteAccounts'
import type { SiteListing } from '../../backend/sites/frame/SiteListings'
import type { SiteName } from '../../backend/sites/frame/SiteName'

export type SiteAccountClient = ReturnType<typeof siteAccount>

/** A seller's account on a local marketplace, a new one unless named. `sitesAddress` is the "sites" service. */
export function siteAccount(
  sitesAddress: string,
  site: SiteName,
  username = `closet_${randomId(8).toLowerCase()}`,
) {
  async function ask<Answer>(method: string, path: string, body?: unknown): Promise<Answer> {
    const url = `${sitesAddress}/accounts/${site}/${encodeURIComponent(username)}/${path}`
    const response = await fetch(url, { method, body: JSON.stringify(body) })
    if (!response.ok) throw new Error(`${method} ${url} answered ${response.status}`)
    return response.json()
  }

  return {
    site,
    username,
    /** A session without the log-in page: `cookies` is its cookie header text. */
    logIn: () => ask<{ account: SiteAccount; cookies: string }>('POST', 'sessions'),
    /** Replaces what is switched on; without arguments the site behaves again. */
    refuse: (...refusals: Refusal[]) => ask<unknown>('PUT', 'refusals', refusals),
    like: (listingId: string, buyer: string) =>
      ask<SiteListing>('POST', `listings/${listingId}/likes`, { buyer }),
    /** One unit of a live listing, which the seller's sale detection may notice. */
    buy: (listingId: string) => ask<unknown>('POST', `listings/${listingId}/purchases`),
    /** What happens on the site without the app: a sale, the end of a review. */
    setStatus: (listingId: string, status: SiteListing['status']) =>
      ask<SiteListing>('PUT', `listings/${listingId}/status`, status),
    /** Drafts and delisted ones too, the oldest first. */
    listings: () => ask<SiteListing[]>('GET', 'listings'),
  }
}
