import { object, string } from 'yup'
import { lookUp } from '#/model/lookUp'
import type { Category } from '#/model/taxonomy/category'
import { findCategory, mapCategory, searchCategories } from '../../catalogue/categories'
import { ebayFields, type StoreCategory } from '../../catalogue/fields/ebayFields'
import { etsyFields } from '../../catalogue/fields/etsyFields'
import { poshmarkFields } from '../../catalogue/fields/poshmarkFields'
import { isCatalogue } from '../../catalogue/Market'
import type { EndpointGroup, WebApiEnv } from '../WebApi'
import { sellerCountry } from './sellerCountry'

type Request = WebApiEnv['Variables']

const ROOT = '__root'

const searchQuery = object({
  parent_category_id: string().default(ROOT),
  category_id: string(),
  text: string().default(''),
})

const mapperQuery = object({
  general_category: object({ id: string().required() }),
  general_category_marketplace_id: string().required(),
  marketplace_id: string().required(),
})

const categoryEvent = object({
  general_category: string().required(),
  marketplace_category: string().required(),
  marketplace_id: string().required(),
})

const toRow = ({ id, path, displayName, displayPath, isLeaf, hasChildren }: Category) => ({
  id,
  parent_category_id_path: path.slice(0, -1),
  last_subcategory_label: displayName,
  all_category_label: displayPath,
  is_leaf: isLeaf,
  has_children: hasChildren,
})

function storeCategories({ documents, seller }: Request) {
  type Connection = { user?: { Store?: { Categories?: StoreCategory[] } } }
  return documents.get<Connection>(`users/${seller.uid}/connections/ebay`)?.user?.Store?.Categories
}

const FIELDS: Record<string, (categoryId: string, request: Request) => object> = {
  ebay: (categoryId, request) => ebayFields(categoryId, sellerCountry(request), storeCategories(request)),
  etsy: etsyFields,
  poshmark: poshmarkFields,
}

/** A marketplace without a catalogue has no categories, no fields and no matches. */
export const categoryEndpoints: EndpointGroup = (api, backend) => {
  // Either way the query names a category, the catalogue that it is from, and the one to find it in.
  api.on('GET', ['/api/category/mapper', '/api/category/reverse'], (c) => {
    const query = mapperQuery.validateSync(c.var.query)
    const { general_category_marketplace_id: from, marketplace_id: to } = query
    const country = sellerCountry(c.var)
    const match =
      isCatalogue(from) && isCatalogue(to)
        ? mapCategory({ catalogue: from, country }, query.general_category.id, { catalogue: to, country })
        : undefined
    return c.json({ match: match && toRow(match), recommendations: [] })
  })

  api.post('/api/category/event', async (c) => {
    const event = await categoryEvent.validate(await c.req.json())
    backend
      .records('categoryEvents')
      .set(c.var.seller.uid, event, `${event.marketplace_id}/${event.general_category}`)
    return c.json({})
  })

  api.get('/api/category/specifics/:marketplace/category/:categoryId', (c) => {
    const { marketplace, categoryId } = c.req.param()
    return c.json(lookUp(FIELDS, marketplace)?.(categoryId, c.var) ?? {})
  })

  api.get('/api/category/:catalogue', (c) => {
    const catalogue = c.req.param('catalogue')
    const { parent_category_id: parentId, category_id: id, text } = searchQuery.validateSync(c.var.query)
    if (!isCatalogue(catalogue)) return c.json([])

    const market = { catalogue, country: sellerCountry(c.var) }
    const found = id
      ? [findCategory(market, id) ?? []].flat()
      : searchCategories(market, parentId === ROOT ? undefined : parentId, text)
    return c.json(found.map(toRow))
  })
}
