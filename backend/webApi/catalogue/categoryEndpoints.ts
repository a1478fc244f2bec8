/*
 * Lets the app browse, search and match categories, and read the fields of one. Each request picks
 * a catalogue's tree by name and, for most, by the seller's country; the categories found are then
 * reshaped into rows. Category choices reported by the app are only recorded here, and do not
 * influence the matches.
 */
import { object, string } from 'yup'
import type { Category } from '#/model/taxonomy/category'
import { catalogueOf, treeOf } from '../../catalogue/categories'
import type { EndpointGroup } from '../WebApi'
import { sellerCountry } from './sellerCountry'

/**
 * Stands for the top level in requests; the tree itself takes undefined for it.
 */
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

/**
 * The parent path leaves out the category itself: [A, B, C] becomes [A, B]. Without extras,
 * payload_text is undefined and so is missing from the JSON.
 */
const toRow = ({ id, path, displayName, displayPath, isLeaf, hasChildren, extras }: Category) => ({
  id,
  parent_category_id_path: path.slice(0, -1),
  last_subcategory_label: displayName,
  all_category_label: displayPath,
  is_leaf: isLeaf,
  has_children: hasChildren,
  payload_text: extras && JSON.stringify(extras),
})

/** A name that is no catalogue's has no categories, no fields and no matches. */
export const categoryEndpoints: EndpointGroup = (api, backend) => {
  // Either way the query names a category, the catalogue that it is from, and the one to find it in.
  api.on('GET', ['/api/category/mapper', '/api/category/reverse'], (c) => {
    const query = mapperQuery.validateSync(c.var.query)
    const { general_category_marketplace_id: from, marketplace_id: to } = query
    const country = sellerCountry(c.var)
    // The category's kind in the first tree is the bridge: the second tree is asked for the leaf
    // that fits this kind. Without a match, the key is dropped from the JSON.
    const match = treeOf(to, country)?.leafFor(treeOf(from, country)?.kindOf(query.general_category.id))
    return c.json({ match: match && toRow(match), recommendations: [] })
  })

  // One event is kept for each pair of marketplace and general category, so a later choice
  // overwrites the earlier one.
  api.post('/api/category/event', async (c) => {
    const event = await categoryEvent.validate(await c.req.json())
    backend
      .records('categoryEvents')
      .set(c.var.seller.uid, event, `${event.marketplace_id}/${event.general_category}`)
    return c.json({})
  })

  api.get('/api/category/specifics/:marketplace/category/:categoryId', (c) => {
    const { marketplace, categoryId } = c.req.param()
    const catalogue = catalogueOf(marketplace)
    if (!catalogue) return c.json({})
    // Passed along with the country, since a marketplace's fields may depend on the seller's
    // connection.
    const connection = c.var.documents.get(`users/${c.var.seller.uid}/connections/${marketplace}`)
    return c.json(catalogue.fields(categoryId, { country: sellerCountry(c.var), connection }))
  })

  // Must stay below the mapper and reverse routes: its parameter matches those paths too, and Hono
  // runs handlers in the order they were added.
  api.get('/api/category/:catalogue', (c) => {
    const { parent_category_id: parent, category_id: id, text } = searchQuery.validateSync(c.var.query)
    const tree = treeOf(c.req.param('catalogue'), sellerCountry(c.var))
    if (!tree) return c.json([])
    // A category id takes precedence over text and parent, and gives one row or none.
    if (id) return c.json([tree.find(id) ?? []].flat().map(toRow))

    const parentId = parent === ROOT ? undefined : parent
    // Text of nothing but spaces counts as no search and lists the children.
    const found = text.trim() ? tree.search(text, parentId) : tree.childrenOf(parentId)
    return c.json(found.map(toRow))
  })
}
