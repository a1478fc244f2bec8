import { array, boolean, object, string } from 'yup'
import { nonTransitionalStatus } from '#/model/item/ListingStatus'
import { statusOf } from '#/model/listing/listingState'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { delistFrom, type Job, listOn } from '../items/apiMarketplace'
import { openItem } from '../items/itemDocuments'
import type { Seller } from '../Seller'
import type { WebAppMarketplace } from '../webApp/connectMarketplace'
import type { EndpointGroup } from './WebApi'

const BEGINS_FROM = { listing: ['notListed', 'delisted', 'error'], delisting: ['listed', 'error'] }

const statusRequest = object({
  marketplace: string().oneOf(MARKETPLACES).required(),
  status: string().oneOf(['listing', 'delisting']).required(),
})

const delistRequest = object({
  marketplaces: array(string<WebAppMarketplace>().oneOf(['ebay', 'etsy', 'whatnot']).required())
    .min(1)
    .required(),
})

const listRequest = delistRequest.shape({
  previousStatusKey: string().oneOf(nonTransitionalStatus).default('notListed'),
  useMarketplaceImages: boolean().default(false),
})

/** Lists and delists on the marketplaces that the web API serves, and marks the app's own attempts on the others. */
export const listingEndpoints: EndpointGroup = (api, backend) => {
  /** The site and the item change together or not at all, and nothing comes between the check and the work. */
  const onEach = <Result>(
    marketplaces: WebAppMarketplace[],
    seller: Seller,
    itemID: string,
    work: (job: Job) => Result,
  ) =>
    marketplaces.map((marketplace) =>
      backend.documents[seller.region].transaction(() =>
        work({ backend, seller, marketplace, document: openItem(backend, seller, itemID) }),
      ),
    )

  api.put('/api/rest/v1/item/:itemID/status', async (c) => {
    const { marketplace, status } = statusRequest.validateSync(await c.req.json())
    const { item, updateListing } = openItem(backend, c.var.seller, c.req.param('itemID'))
    const listing = item.listings?.[marketplace]
    // A claim has set the status itself, so any other status there is newer than this request.
    if (listing?.claim === undefined && BEGINS_FROM[status].includes(statusOf(listing))) {
      updateListing(marketplace, { status: { [status]: true } })
    }
    return c.json({})
  })

  api.post('/api/item/:itemID/list', async (c) => {
    const { marketplaces, ...options } = listRequest.validateSync(await c.req.json())
    return c.json(onEach(marketplaces, c.var.seller, c.req.param('itemID'), (job) => listOn(job, options)))
  })

  api.post('/api/item/:itemID/delist', async (c) => {
    const { marketplaces } = delistRequest.validateSync(await c.req.json())
    return c.json(onEach(marketplaces, c.var.seller, c.req.param('itemID'), delistFrom))
  })
}
