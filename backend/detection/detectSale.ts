import { getValidTime } from '#/model/getValidDate'
import type { StoredItem } from '#/model/item/Item'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { marketplacesOnSale } from '#/model/listing/marketplacesOnSale'
import { stockAfterSale } from '#/model/listing/stockAfterSale'
import { itemCost } from '#/model/selectors/fields'
import { legacySaleDates, listingSales } from '#/model/selectors/sales'
import type { Backend } from '../Backend'
import { delistFrom } from '../items/apiMarketplace'
import { itemsPath, type OpenItem, openItem } from '../items/itemDocuments'
import { randomId } from '../randomId'
import type { Seller } from '../Seller'
import { priceOf, type SiteListing } from '../sites/frame/SiteListings'
import { isSiteName } from '../sites/sites'
import { isWebAppMarketplace } from '../webApp/connectMarketplace'
import { changeSetup, type Purchase, setupOf } from './DetectionSetup'
import { delistByComputer } from './delistByComputer'
import { SaleEvents } from './SaleEvents'
import { transitionListing } from './transitionListing'

/** Records a purchase on the seller's item, if it is one of theirs. Call it within a transaction. */
export function detectSale(backend: Backend, seller: Seller, { bought, date }: Purchase): void {
  const itemID = findItem(backend, seller, bought)
  if (!itemID) return

  const eventId = randomId()
  new SaleEvents(backend, seller).add({ eventId, itemID, marketplace: bought.site, date })
  changeSetup(backend, seller, { lastRun: Date.now() })

  const document = openItem(backend, seller, itemID)
  recordSale(document, bought, { event_id: eventId, date_sold: date })
  const stockLeft = takeUnit(document, bought)
  if (stockLeft === 0) delistEverywhere(backend, seller, itemID)
}

export function findItem(backend: Backend, seller: Seller, { site, id, slug }: SiteListing) {
  const documents = backend.documents[seller.region]
  if (isWebAppMarketplace(site) && !documents.get(`users/${seller.uid}/connections/${site}`)) return undefined

  return documents.list<StoredItem>(itemsPath(seller)).find(({ data }) => {
    const { listedID, status } = data.listings?.[site] ?? {}
    // A listing that the seller has marked as sold is a sale that the app knows of.
    return listedID && [id, slug].includes(String(listedID)) && !status?.sold
  })?.id
}

/** The marketplace tells the price, the item its cost. Fees and shipping are the details that the seller adds. */
function recordSale({ item, update, updateListing }: OpenItem, bought: SiteListing, event: SaleRecord) {
  const listing = item.listings?.[bought.site]
  const sale: SaleRecord = {
    ...event,
    id: randomId(),
    source: 'saleEvent',
    marketplace: bought.site,
    quantity: 1,
    price_sold: priceOf(bought),
    product_cost: itemCost(item),
    date_listed: getValidTime(listing?.dateListed),
  }
  update(legacySaleDates(item))
  updateListing(bought.site, {
    sales: [...listingSales(listing), sale],
    dateSold: event.date_sold,
  })
}

/** Gives the stock that is left. */
function takeUnit(document: OpenItem, { site, status }: SiteListing): number {
  const sale = { saleMarketplace: site, saleQuantity: 1, shouldRelist: true }
  const { stock, listings } = stockAfterSale(document.item, sale)
  document.update({ 'generalDetails.quantity': String(stock), dateLastModified: Date.now() })

  for (const { marketplace, listing, quantity } of listings) {
    document.updateListing(marketplace, { 'overrides.quantity': String(quantity) })
    // The site knows best: while it offers further units, the listing can still be bought and must be delisted.
    // Where it has ended and units are left, the seller can list the next one.
    if (marketplace === site && status === 'sold')
      transitionListing(document, site, { type: 'sold', seen: listing, isToRelist: stock > 0 })
  }
  return stock
}

/** What needs a session stays listed while the computer is off. */
function delistEverywhere(backend: Backend, seller: Seller, itemID: string) {
  const document = openItem(backend, seller, itemID)
  const { isComputerOn } = setupOf(backend, seller)
  for (const marketplace of marketplacesOnSale(document.item).filter(isSiteName)) {
    if (isWebAppMarketplace(marketplace)) delistFrom({ backend, seller, marketplace, document })
    else if (isComputerOn) delistByComputer(backend, document, marketplace)
  }
}
