import { object, string } from 'yup'
import type { StoredItem } from '#/model/item/Item'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { isStillInStock, stockWithoutSale } from '#/model/listing/stockAfterSale'
import { itemAllSales, legacySaleDates, listingSales } from '#/model/selectors/sales'
import { SaleEvents } from '../detection/SaleEvents'
import type { FieldPath } from '../firebase/documents/fieldPaths'
import { itemsPath, openItem } from '../items/itemDocuments'
import type { EndpointGroup } from './WebApi'
import { WebApiError } from './WebApiError'

const SALE_PATH = '/api/rest/v1/item/:itemId/sale/:saleId'

const eventRequest = object({ event_id: string().required() })

const saleRequest = object({ saleFormItem: object({ saleRecord: object().required() }).required() })

const deleteRequest = object({ saleRecordSource: string() })

function findSale(item: StoredItem, saleId: string) {
  for (const map of ['listings', 'externalListings'] as const) {
    for (const [place, listing] of Object.entries(item[map] ?? {})) {
      const sales = listingSales(listing)
      const sale = sales.find(({ id }) => id === saleId)
      if (sale) return { home: [map, place], listing, sales, sale }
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
    const details: SaleRecord = saleFormItem.saleRecord
    // A quantity would say that the sale's stock has been taken, which the app does after this request.
    const corrected = {
      ...sale,
      ...details,
      id: saleId,
      quantity: sale.quantity && (details.quantity ?? sale.quantity),
    }
    update([[[...home, 'sales'], sales.map((each) => (each === sale ? corrected : each))]])
    if (sale.event_id) new SaleEvents(backend, c.var.seller).setState(sale.event_id, 'DETAILS_ADDED')
    return c.json({})
  })

  // A sale that is gone already is no failure, and gives no units back a second time.
  api.delete(SALE_PATH, async (c) => {
    const { saleRecordSource } = deleteRequest.validateSync(await c.req.json())
    const { itemId, saleId } = c.req.param()
    const { item, update } = openItem(backend, c.var.seller, itemId)
    const eventId = findSale(item, saleId)?.sale.event_id
    // Else the list of detected sales would ask for the details of a sale that the seller has taken back.
    if (eventId) new SaleEvents(backend, c.var.seller).setState(eventId, 'DISMISSED')
    update(saleRecordSource === 'saleRecord' ? withoutLegacySale(item) : withoutSale(item, saleId))
    return c.json({})
  })
}

type Updates = [FieldPath, unknown][]

/** The units are for sale again, but not where the item has sold out, until the seller lists it there. */
function undoing(item: StoredItem, units: number, soldOut: FieldPath | undefined): Updates {
  const { stock, listings } = stockWithoutSale(item, units)
  const restocked: Updates = [
    [['generalDetails', 'quantity'], String(stock)],
    ...listings.map(({ marketplace, quantity }): Updates[number] => [
      ['listings', marketplace, 'overrides', 'quantity'],
      String(quantity),
    ]),
  ]
  if (!soldOut) return restocked
  return [...restocked, [[...soldOut, 'status'], { notListed: true }], [[...soldOut, 'dateSold'], null]]
}

function withoutSale(item: StoredItem, saleId: string): Updates {
  const found = findSale(item, saleId)
  if (!found) return []
  const { home, listing, sales, sale } = found
  const others = sales.filter((each) => each !== sale)
  const soldOut = listing?.status?.sold && others.length === 0 ? home : undefined
  const units = isStillInStock(sale) ? 0 : (sale.quantity ?? 1)
  return [...legacySaleDates(item), [[...home, 'sales'], others], ...undoing(item, units, soldOut)]
}

function withoutLegacySale(item: StoredItem): Updates {
  if (!item.saleRecord) return []
  const place = item.saleRecord.marketplace ?? ''
  const soldOut = item.listings?.[place]?.status?.sold ? ['listings', place] : undefined
  return [
    [['saleRecord'], null],
    ...undoing(item, Number(item.generalDetails?.quantity) > 0 ? 0 : 1, soldOut),
  ]
}
