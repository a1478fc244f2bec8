/*
 * Puts some demo items up on further sites, then lets made-up buyers like the shop's live
 * listings. That order matters, since the likes go to whatever is live at that moment. The items
 * are read from the seller's `demo_` documents, so the inventory has to be stored first.
 */
import type { Item } from '#/model/item/Item'
import { getSendOfferMarketplaces } from '#/model/marketplaces/marketplacesByCountry'
import type { Backend } from '../Backend'
import { itemsPath } from '../items/itemDocuments'
import type { Seller } from '../Seller'
import type { SiteName } from '../sites/frame/SiteName'
import { DEMO_INVENTORY } from './demoInventory'
import { putOnSites } from './putOnSites'

const BUYERS = ['maya_thrifts', 'jonas_k', 'closet_of_ines', 'theo_finds']

/** Beside those of the inventory, so that every marketplace of the offers has something to like. */
const FURTHER_LISTINGS: Record<string, SiteName[]> = {
  jacket: ['depop', 'grailed', 'vestiaire'],
  bag: ['vestiaire'],
  sneaker: ['depop', 'grailed'],
}

/** Two to four buyers like each of the shop's live listings, wherever offers can be sent. */
export function addDemoLikes(backend: Backend, seller: Seller, username: string): void {
  const { siteAccounts, siteListings } = backend
  addFurtherListings(backend, seller, username)
  for (const site of getSendOfferMarketplaces()) {
    const live = siteListings.of(siteAccounts.open(site, username)).filter(({ status }) => status === 'live')
    for (const [index, listing] of live.entries()) {
      // The index sets how many buyers are skipped: listings 0, 1 and 2 get four, three and two
      // likes, and listing 3 gets four again. Each like is given the listing that the one before
      // returned.
      BUYERS.slice(index % 3).reduce(
        (liked, buyer) => siteListings.like(liked, siteAccounts.open(site, buyer)),
        listing,
      )
    }
  }
}

function addFurtherListings(backend: Backend, seller: Seller, username: string) {
  const documents = backend.documents[seller.region]
  for (const [name, row] of Object.entries(DEMO_INVENTORY)) {
    const path = `${itemsPath(seller)}/demo_${name}`
    const item = documents.get<Item>(path)
    const listedOn = FURTHER_LISTINGS[name]
    if (!item || !listedOn) continue
    // The row's own `listedOn` is replaced, so only the further sites are passed on.
    putOnSites(backend, username, { ...row, listedOn }, item)
    documents.set(path, item)
  }
}
