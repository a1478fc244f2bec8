import { randomInt } from 'node:crypto'
import { deburr } from 'es-toolkit'
import { isSupportedMQMarketplace } from '#/model/selectors/quantities'
import { randomId } from '../../randomId'
import type { Database } from '../../storage/Database'
import type { SiteAccount } from './SiteAccounts'
import type { FactsOfSites } from './SiteFacts'
import type { SiteName } from './SiteName'

/** What a buyer sees on a listing's page. */
export interface ListingContent {
  title: string
  /** As shown, with its currency sign. */
  price: string
  size?: string
  description?: string
  /** Further rows by label: brand, condition, category … "Quantity" is what can be bought. */
  details: Record<string, string>
  /** Addresses, the cover first. */
  photos: string[]
}

export interface Like {
  buyer: { id: string; username: string }
  /** ISO 8601. */
  at: string
}

interface Offer {
  buyer: string
  /** As shown. */
  price: string
  note?: string
}

export const LISTING_STATUSES = ['draft', 'inReview', 'live', 'sold', 'delisted'] as const

export interface SiteListing extends ListingContent {
  site: SiteName
  id: string
  /** On a site whose addresses hold words. It stays when the title changes. */
  slug?: string
  /** The user name of the account that it belongs to. */
  seller: string
  /** Only a live or a sold listing has a page. */
  status: (typeof LISTING_STATUSES)[number]
  /** What the site was sent, for its own calls and for tests to read back. */
  sent?: unknown
  likes?: Like[]
  offers?: Offer[]
}

type ListingChange = Partial<Omit<SiteListing, 'site' | 'id' | 'slug' | 'seller'>>

const EMPTY_DRAFT = { status: 'draft', title: '', price: '', details: {}, photos: [] } satisfies ListingChange

const toSlug = (text: string) =>
  (
    deburr(text)
      .toLowerCase()
      .match(/[a-z\d]+/g) ?? []
  ).join('-')

export const PHOTOS_PATH = '/_photos'

/** The listings that the marketplaces were sent, and the photos uploaded for them. */
export class SiteListings {
  constructor(
    private readonly database: Database,
    private readonly sites: FactsOfSites,
  ) {
    database.define(`
      CREATE TABLE IF NOT EXISTS siteListings (
        site TEXT NOT NULL, path TEXT NOT NULL, seller TEXT NOT NULL, listing TEXT NOT NULL,
        PRIMARY KEY (site, path)
      );
      CREATE TABLE IF NOT EXISTS sitePhotos (id TEXT PRIMARY KEY, type TEXT NOT NULL, bytes BLOB NOT NULL)`)
  }

  newId(site: SiteName): string {
    return this.sites[site].newListingId?.() ?? String(randomInt(1e11, 1e12))
  }

  create({ site, username }: SiteAccount, id: string, content: ListingChange = {}): SiteListing {
    const listing = { ...EMPTY_DRAFT, ...content, site, id, seller: username }
    const words = this.sites[site].slugOf?.(listing)
    const slug = words === undefined ? undefined : this.freeSlug(site, toSlug(words) || id)
    return this.update({ ...listing, slug }, {})
  }

  update(listing: SiteListing, change: ListingChange): SiteListing {
    const changed = { ...listing, ...change }
    this.database.run(
      'INSERT INTO siteListings VALUES (?, ?, ?, ?) ON CONFLICT DO UPDATE SET listing = excluded.listing',
      listing.site,
      this.pathOf(listing),
      listing.seller,
      JSON.stringify(changed),
    )
    return changed
  }

  find(site: SiteName, id: string): SiteListing | undefined {
    return this.select("site = ? AND listing ->> 'id' = ?", site, id)[0]
  }

  withSlug(site: SiteName, slug: string): SiteListing | undefined {
    return this.atPath(site, this.sites[site].listingPath(slug))
  }

  /** By what an item keeps as its identifier: the listing's own, or the words of its address. */
  listedAs(site: SiteName, listedID: unknown): SiteListing | undefined {
    const name = String(listedID ?? '')
    return this.find(site, name) ?? this.withSlug(site, name)
  }

  pathOf({ site, id, slug = id }: SiteListing): string {
    return this.sites[site].listingPath(slug)
  }

  atPath(site: SiteName, path: string): SiteListing | undefined {
    return this.select('site = ? AND path = ?', site, path)[0]
  }

  /** Of every status, the oldest first. */
  of({ site, username }: SiteAccount): SiteListing[] {
    return this.select('site = ? AND seller = ?', site, username)
  }

  /** A buyer who comes again has one like, the newer one. */
  like(listing: SiteListing, { id, username }: SiteAccount): SiteListing {
    const others = (listing.likes ?? []).filter(({ buyer }) => buyer.id !== id)
    return this.update(listing, {
      likes: [...others, { buyer: { id, username }, at: new Date().toISOString() }],
    })
  }

  /** The likes of an account's live listings, the newest first. */
  likesOf(account: SiteAccount): (Like & { listing: SiteListing })[] {
    return this.of(account)
      .filter(({ status }) => status === 'live')
      .flatMap((listing) => (listing.likes ?? []).map((like) => ({ ...like, listing })))
      .sort((a, b) => b.at.localeCompare(a.at))
  }

  addOffers(listing: SiteListing, offers: Offer[]): SiteListing {
    return this.update(listing, { offers: [...(listing.offers ?? []), ...offers] })
  }

  /** A listing of several units stays live until the last one is gone. */
  sellUnit(listing: SiteListing): SiteListing {
    const units = isSupportedMQMarketplace(listing.site) ? Number(listing.details.Quantity) : 1
    return this.update(
      listing,
      units > 1 ? { details: { ...listing.details, Quantity: String(units - 1) } } : { status: 'sold' },
    )
  }

  /** Gives the photo's identifier; every site serves it under `photoPath` of that. */
  addPhoto(bytes: Uint8Array, type: string, id = randomId()): string {
    this.database.run('INSERT OR REPLACE INTO sitePhotos VALUES (?, ?, ?)', id, type, bytes)
    return id
  }

  photo(id: string) {
    return this.database.get<{ type: string; bytes: Uint8Array<ArrayBuffer> }>(
      'SELECT type, bytes FROM sitePhotos WHERE id = ?',
      id,
    )
  }

  private freeSlug(site: SiteName, wanted: string): string {
    let slug = wanted
    for (let count = 2; this.withSlug(site, slug); count++) slug = `${wanted}-${count}`
    return slug
  }

  private select(condition: string, ...values: string[]): SiteListing[] {
    return this.database
      .all<{ listing: string }>(
        `SELECT listing FROM siteListings WHERE ${condition} ORDER BY rowid`,
        ...values,
      )
      .map(({ listing }) => JSON.parse(listing))
  }
}

/** The shown price as a number. */
export const priceOf = ({ price }: SiteListing) => Number(price.replace(/[^\d.]/g, ''))

export function photoPath(id: string): string {
  return `${PHOTOS_PATH}/${id}`
}
