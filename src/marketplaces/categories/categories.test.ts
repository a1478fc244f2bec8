import { fakeContext } from '#/marketplaces/handler/fakeContext.testing'
import type { Listing } from '#/model/item/Listing'
import { categoryMapperService } from './categoryMapping'
import { getNewCategory } from './categorySearch'
import { getCategorySpecificsFactory } from './getCategorySpecificsFactory'
import { parseCategorySpecificsV2ToV1 } from './parseCategorySpecificsV2ToV1'

const coats = {
  id: '12',
  path: ['1', '5', '12'],
  displayName: 'Coats',
  displayPath: ['All', 'Women', 'Coats'],
}
const coatsRow = {
  id: '12',
  parent_category_id_path: ['1', '5'],
  last_subcategory_label: 'Coats',
  all_category_label: coats.displayPath,
}

it.each([
  [
    [null, { id: '5', has_children: true }, { ...coatsRow, payload_text: '{"set":4}' }],
    { ...coats, extras: { set: 4 } },
  ],
  [[{ ...coatsRow, payload_text: '{broken' }], coats],
  [[{ id: '5', has_children: true }], undefined],
  ['no list', undefined],
])('finds the first leaf among %j', async (rows, leaf) => {
  const { context } = fakeContext({ answer: () => rows })
  expect(await getNewCategory(context, { marketplaceID: 'depop', text: 'coat' })).toEqual(leaf)
})

it('maps a general category, but asks nothing for a malformed one', async () => {
  const { context, requests } = fakeContext({ answer: () => ({ match: coatsRow }) })
  const query = { general_category_marketplace_id: 'tralix', marketplace_id: 'ebay', user_id: 'u1' }
  const map = (general_category: typeof coats) =>
    categoryMapperService(context, { ...query, general_category })

  expect(await map({ ...coats, displayName: '' })).toEqual({ recommendations: [] })
  expect(await map(coats)).toEqual({ match: coats, recommendations: [] })
  expect(requests.map(({ params }) => params)).toMatchObject([
    { ...query, general_category: { ...coatsRow, doc_id: 'tralix:12', parent_category_id: '5' } },
  ])
})

it.each([
  [{}, '?&brand=A%26B'],
  [{ useSpecificsFromParent: true, onDemand: true }, '?&p=1,5&brand=A%26B&onDemand=true'],
])('asks for the fields of a category with %j', async (options, query) => {
  const { context, requests } = fakeContext({ answer: () => ({}) })
  const categoryV2 = { ...coats, extras: { onDemand: true, brand: 'A&B' } }
  const listing = { overrides: { categoryV2 } } as unknown as Listing
  await getCategorySpecificsFactory('ebay')(context, { listing, ...options })
  expect(requests[0]?.url).toBe(`/api/category/specifics/ebay/category/12${query}`)
})

it('folds embedded entries into the scales of the field that owns them', () => {
  const option = (id: string) => ({ [id]: { id, display: id } })
  const field = (id: string, options: object) => ({
    id,
    display: id,
    rules: { fieldOptions: {} },
    options: { ...options },
  })
  const scale = (id: string, options: object) => ({
    ...field(id, options),
    rules: { embedded: true, fieldOptions: {} },
    path: ['size'],
  })
  const fields = parseCategorySpecificsV2ToV1({
    size: field('size', { ...option('us'), ...option('own'), ...option('stray') }),
    us: scale('us', option('8')),
    own: scale('own', {}),
    origin: field('origin', option('us')),
  })

  expect(Object.keys(fields)).toEqual(['size', 'origin'])
  expect(fields.size?.scales).toEqual({
    us: { id: 'us', display: 'us', selectionMode: 'SelectionOnly', options: option('8') },
    own: { id: 'own', display: 'own', selectionMode: 'FreeText', options: {} },
  })
  expect(fields.origin?.scales).toEqual({
    na_scale: { id: 'na_scale', display: 'N/A Scale', options: option('us') },
  })
})
