import { orderBy, uniqBy } from 'es-toolkit'
import { array, type InferType, number, object, string } from 'yup'
import type { StoredItem } from '#/model/item/Item'
import { LISTABLE_MARKETPLACES } from '#/model/marketplaces/marketplaces'
import type { EndpointGroup } from './WebApi'

const marketplace = string().oneOf(LISTABLE_MARKETPLACES).required().label('Marketplace')

const status = string().oneOf(['SENT', 'ERROR']).required().label('Status')

const listingIds = array(string().required().label('Listing Id')).ensure().max(40).label('Listing Ids')

const itemsQuery = object({ listingIds: listingIds.min(1).required(), marketplaceId: marketplace })

const historyQuery = object({
  marketplaces: array(marketplace).ensure().defined(),
  listingIds: listingIds.defined(),
  status: array(status).ensure().defined(),
  pageIndex: number().integer().min(0).default(0).label('Page index'),
  pageSize: number().integer().min(1).default(30).label('Page size'),
  aggregateBy: string(),
})

const sentOffer = object({
  status,
  error: string(),
  item: object({ itemId: string().required(), listingId: string().required(), marketplaceId: marketplace }),
  offer: object({
    id: string().required(),
    offerPrice: number().required(),
    createdAt: string().required(),
    expiresAt: string().required(),
  }),
})

function toRecord({ status, error, item, offer }: InferType<typeof sentOffer>) {
  return {
    status,
    error,
    item: { item_id: item.itemId, listing_id: item.listingId, marketplace_id: item.marketplaceId },
    offer: {
      id: offer.id,
      offer_price: offer.offerPrice,
      created_at: offer.createdAt,
      expires_at: offer.expiresAt,
    },
  }
}

/** An empty filter lets everything pass. */
const passes = (wanted: string[], value: string) => wanted.length === 0 || wanted.includes(value)

/** The history of the offers that the app has sent, and the look-up of the items behind liked listings. */
export const offerEndpoints: EndpointGroup = (api, backend) => {
  const history = backend.records<ReturnType<typeof toRecord>>('offers')

  api.post('/api/offers', async (c) => {
    const offers = await array(sentOffer)
      .required()
      .validate(await c.req.json())
    for (const offer of offers)
      history.set(c.var.seller.uid, toRecord(offer), `${offer.offer.id}/${offer.status}`)
    return c.json({})
  })

  api.get('/api/offers', (c) => {
    const query = historyQuery.validateSync(c.var.query)
    const matching = history
      .list(c.var.seller.uid)
      .filter(
        ({ status, item }) =>
          passes(query.status, status) &&
          passes(query.marketplaces, item.marketplace_id) &&
          passes(query.listingIds, item.listing_id),
      )
    const newestFirst = orderBy(matching, [({ offer }) => Date.parse(offer.created_at)], ['desc'])
    const found =
      query.aggregateBy === 'last_offer_sent_and_error'
        ? uniqBy(newestFirst, ({ status, item }) => `${item.marketplace_id}/${item.listing_id}/${status}`)
        : newestFirst
    const start = query.pageIndex * query.pageSize
    const hits = found.slice(start, start + query.pageSize).map((_source) => ({ _source }))
    return c.json({ hits: { total: { value: found.length }, hits } })
  })

  api.get('/api/item/items-by-listing-ids', (c) => {
    const query = itemsQuery.validateSync(c.var.query)
    const items = c.var.documents.list<StoredItem>(`users/${c.var.seller.uid}/items`).map(({ data }) => data)
    const found = items.filter(({ listings }) =>
      query.listingIds.includes(String(listings?.[query.marketplaceId]?.listedID)),
    )
    return c.json(found)
  })
}
