/*
 * Finds, corrects and removes the sales stored in an item, and keeps the state of the detected
 * events in step. A sale lives in the sales of a listing or an external listing, and findSale
 * tells where; an older kind is a single saleRecord on the item itself. Deleting runs through
 * three steps in one transaction: take the sale out, correct the listing that it leaves, and give
 * its units back to the stock.
 */
import { object, string } from 'yup'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { isStillInStock, stockWithoutSale } from '#/model/listing/stockAfterSale'
import { isTralixSupportedMarketplace } from '#/model/marketplaces/marketplaces'
import {
  getAllSales,
  getSaleRecord,
  itemAllSales,
  legacySaleDates,
  listingSales,
} from '#/model/selectors/sales'
import type { Backend } from '../Backend'
import { SaleEvents } from '../detection/SaleEvents'
import type { FieldPath } from '../firebase/documents/fieldPaths'
import { itemsPath, type OpenItem, openItem } from '../items/itemDocuments'
import { isSiteName } from '../sites/sites'
import type { EndpointGroup } from './WebApi'
import { WebApiError } from './WebApiError'

const SALE_PATH = '/api/rest/v1/item/:itemId/sale/:saleId'

const eventRequest = object({ event_id: string().required() })

const saleRequest = object({ saleFormItem: object({ saleRecord: object().required() }).required() })

const deleteRequest = object({ saleRecordSource: string() })

/**
 * The start of a field path: with a field's name added, it addresses that field of the listing in
 * an update.
 */
type Home = [map: 'listings' | 'externalListings', place: string]

function findSale(item: StoredItem, saleId: string) {
  // The returned sale is the very object in the returned sales, so callers can pick it out with
  // ===.
  for (const map of ['listings', 'externalListings'] as const) {
    for (const [place, listing] of Object.entries(item[map] ?? {})) {
      const sales = listingSales(listing)
      const sale = sales.find(({ id }) => id === saleId)
      if (sale) return { home: [map, place] as Home, sales, sale }
    }
  }
  return undefined
}

/** The sales of an item, and the events behind those that were detected. */
export const saleEndpoints: EndpointGroup = (api, backend) => {
  api.post('/api/rest/v1/sale_detection/get_event', async (c) => {
    const { event_id } = eventRequest.validateSync(await c.req.json())
    const { seller, documents } = c.var
    const sold = documents
      .list<StoredItem>(itemsPath(seller))
      .find(({ data }) => itemAllSales(data).some((sale) => sale.event_id === event_id))
    if (!sold) throw new WebApiError(404, 'There is no such sale.')
    return c.json({
      saleEvent: { event_id, state: new SaleEvents(backend, seller).stateOf(event_id, sold.data) },
    })
  })

  api.put(SALE_PATH, async (c) => {
    const { saleFormItem } = saleRequest.validateSync(await c.req.json())
    const { itemId, saleId } = c.req.param()
    const { item, update } = openItem(backend, c.var.seller, itemId)
    const found = findSale(item, saleId)
    if (!found) throw new WebApiError(404, 'There is no such sale.')

    const { home, sales, sale } = found
    // The details sent lie over the stored ones, but the ID stays that of the path. With a stored
    // quantity of 2, sending 3 gives 3 and sending none keeps 2; without a stored quantity, one
    // that is sent is dropped.
    const details: SaleRecord = saleFormItem.saleRecord
    // A quantity would say that the sale's stock has been taken, which the app does after this request.
    const corrected = {
      ...sale,
      ...details,
      id: saleId,
      quantity: sale.quantity && (details.quantity ?? sale.quantity),
    }
    // The list of sales is written whole, with just the one entry exchanged.
    update([[[...home, 'sales'], sales.map((each) => (each === sale ? corrected : each))]])
    if (sale.event_id) new SaleEvents(backend, c.var.seller).setState(sale.event_id, 'DETAILS_ADDED')
    return c.json({})
  })

  // A sale that is gone already is no failure, and gives no units back a second time.
  api.delete(SALE_PATH, async (c) => {
    const { saleRecordSource } = deleteRequest.validateSync(await c.req.json())
    const { itemId, saleId } = c.req.param()
    const { seller, documents } = c.var
    const open = () => openItem(backend, seller, itemId)
    // This has to be read before the removal, after which the sale could no longer be found.
    const eventId = findSale(open().item, saleId)?.sale.event_id
    // Else the list of detected sales would ask for the details of a sale that the seller has taken back.
    if (eventId) new SaleEvents(backend, seller).setState(eventId, 'DISMISSED')

    // Each step opens the item anew, so that it works on what the step before has written. The
    // removal comes first because the other two need its home and units.
    documents.transaction(() => {
      // The source "saleRecord" means the item's own single record. Anything else, or no source at
      // all, looks for the ID among the listings.
      const removal =
        saleRecordSource === 'saleRecord' ? removeLegacySale(open()) : removeSale(open(), saleId)
      if (!removal) return
      correctListing(backend, open(), removal.home)
      restock(open(), removal.units)
    })
    return c.json({})
  })
}

/** Where a sale was taken out of the item, and the units that are for sale again. */
interface Removal {
  home: Home
  units: number
}

function removeSale({ item, update }: OpenItem, saleId: string): Removal | undefined {
  const found = findSale(item, saleId)
  if (!found) return undefined
  const { home, sales, sale } = found
  // The dates from legacySaleDates go into the same update as the shortened list of sales.
  update([...legacySaleDates(item), [[...home, 'sales'], sales.filter((each) => each !== sale)]])
  // A sale that never lowered the stock gives nothing back. Otherwise its quantity returns, and a
  // sale without one counts as one unit.
  return { home, units: isStillInStock(sale) ? 0 : (sale.quantity ?? 1) }
}

function removeLegacySale({ item, update }: OpenItem): Removal | undefined {
  const { saleRecord, generalDetails } = item
  if (!saleRecord) return undefined
  update({ saleRecord: null })
  const place = saleRecord.marketplace ?? ''
  // A record without a marketplace gets an empty place among the external listings; correctListing
  // stops if there is no listing there. A quantity of "2" gives no unit back, while "0" or a
  // missing one gives 1, as NaN > 0 is false.
  return {
    home: [isTralixSupportedMarketplace(place) ? 'listings' : 'externalListings', place],
    units: Number(generalDetails?.quantity) > 0 ? 0 : 1,
  }
}

/** The listing is as its remaining sales leave it. */
function correctListing(backend: Backend, { item, update }: OpenItem, home: Home) {
  const [map, place] = home
  const listing = item[map]?.[place]
  if (!listing) return
  const legacy = getSaleRecord(item)
  // The item's own record counts only if it was made at this place.
  const sales = getAllSales(listingSales(listing), legacy?.marketplace === place ? legacy : undefined)
  // The date comes from the last sale in the list that has one, and null clears it when none does.
  // The status is touched only if the listing is marked as sold; otherwise the spread adds
  // nothing.
  const change: StoredListing = {
    dateSold: sales.findLast(({ date_sold }) => date_sold)?.date_sold ?? null,
    ...(listing.status?.sold && unsold(backend, home, listing)),
  }
  // Each field is written under its own path, which leaves the rest of the listing alone.
  update(Object.entries(change).map(([field, value]): [FieldPath, unknown] => [[...home, field], value]))
}

/** The site knows best: a page that is still there never sold, or offers further units. */
function unsold({ siteListings }: Backend, [map, place]: Home, listing: StoredListing): StoredListing {
  const { listedID, sales } = listing
  // There is no page to ask about here, so the remaining sales decide: with any left the status
  // stays, with none it becomes notListed.
  if (map === 'externalListings') return sales?.length ? {} : { status: { notListed: true } }
  // A place that is not among the sites has no page either, and so ends as delisted and without
  // its listedID.
  const page = isSiteName(place) ? siteListings.listedAs(place, listedID) : undefined
  const isStillThere = page?.status === 'live' || page?.status === 'inReview'
  return {
    ...(isStillThere ? { status: { listed: true } } : { status: { delisted: true }, listedID: null }),
    delistingAttemptMessages: [],
  }
}

/**
 * Quantities are written as strings, both the item's own and the overrides of the listings that
 * stockWithoutSale names.
 */
function restock({ item, update }: OpenItem, units: number) {
  const { stock, listings } = stockWithoutSale(item, units)
  update([
    [['generalDetails', 'quantity'], String(stock)],
    ...listings.map(({ marketplace, quantity }): [FieldPath, unknown] => [
      ['listings', marketplace, 'overrides', 'quantity'],
      String(quantity),
    ]),
  ])
}
