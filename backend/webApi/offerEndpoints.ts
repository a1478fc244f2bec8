/*
 * Stores the offers that the app reports, together with one set of form defaults for each seller
 * and marketplace. The history is read whole for the seller, then filtered, sorted, optionally
 * reduced and cut into a page, in that order. Another route finds the seller's items by their
 * listing IDs on one marketplace. All input passes a yup schema before it is used.
 */
import { orderBy, uniqBy } from 'es-toolkit'
import { array, number, object, string } from 'yup'
import type { StoredItem } from '#/model/item/Item'
import { marketplace, offerHistory, sentOffer, status } from './offerHistory'
import type { EndpointGroup } from './WebApi'

/**
 * With ensure, a missing value becomes an empty list and a single value a list of one.
 */
const listingIds = array(string().required().label('Listing Id')).ensure().max(40).label('Listing Ids')

/**
 * Since a missing list has become an empty one, min(1) is what refuses a request without IDs.
 */
const itemsQuery = object({ listingIds: listingIds.min(1).required(), marketplaceId: marketplace })

const historyQuery = object({
  marketplaces: array(marketplace).ensure().defined(),
  listingIds: listingIds.defined(),
  status: array(status).ensure().defined(),
  pageIndex: number().integer().min(0).default(0).label('Page index'),
  pageSize: number().integer().min(1).default(30).label('Page size'),
  aggregateBy: string(),
})

const formDefaults = object({
  percentageOff: number().min(0).max(100).required().label('Offer'),
  countryCode: string().required(),
  offerPriceBasedOn: string().oneOf(['marketplacePrice', 'tralixPrice']),
  discountShipping: string(),
  message: string(),
})

/** An empty filter lets everything pass. */
const passes = (wanted: string[], value: string) => wanted.length === 0 || wanted.includes(value)

/** The history of the app's offers, the offer form's defaults, and the look-up of the items behind liked listings. */
export const offerEndpoints: EndpointGroup = (api, backend) => {
  const history = offerHistory(backend)
  const defaults = backend.records<object>('offerDefaults')

  api.get('/api/offers/defaults/:marketplaceId', (c) =>
    c.json(defaults.get(c.var.seller.uid, marketplace.validateSync(c.req.param('marketplaceId'))) ?? null),
  )

  api.put('/api/offers/defaults/:marketplaceId', async (c) => {
    // Fields that the schema does not name are dropped, so they are neither stored nor sent back.
    const values = formDefaults.validateSync(await c.req.json(), { stripUnknown: true })
    defaults.set(c.var.seller.uid, values, marketplace.validateSync(c.req.param('marketplaceId')))
    return c.json(values)
  })

  api.post('/api/offers', async (c) => {
    // The whole list is validated before the first offer is added, so one bad offer keeps them all
    // out.
    const offers = await array(sentOffer)
      .required()
      .validate(await c.req.json())
    for (const offer of offers) history.add(c.var.seller.uid, offer)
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
    // uniqBy keeps the first of its kind, so the sorting has to come before it. A listing with
    // three SENT offers and one ERROR leaves two records, the latest of each status.
    const found =
      query.aggregateBy === 'last_offer_sent_and_error'
        ? uniqBy(newestFirst, ({ status, item }) => `${item.marketplace_id}/${item.listing_id}/${status}`)
        : newestFirst
    // Pages count from 0: index 2 with size 30 takes records 60 to 89. The total counts what is
    // left after filtering and reducing, not the page.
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
