/*
 * Checks the catalogue from two sides. The first test takes the demo items and asks whether their
 * brands, categories and category answers hold up against the fields that the app fetches for
 * eBay, Etsy and Poshmark. The second asks the category and brand mappers directly, for names with
 * a counterpart and names without one. Both need a signed-in seller before an `APIClient` is used.
 */
import { ValidationError } from 'yup'
import { APIClient } from '#/core/context/APIClient'
import { Logger } from '#/core/context/Logger'
import { toCategorySpecificsOptionsMap } from '#/item/listing/categorySpecificsFallback'
import { validateListing } from '#/item/validation/validateListing'
import { TralixBrandAPI } from '#/marketplaces/brands/TralixBrandAPI'
import { categoryMapperService } from '#/marketplaces/categories/categoryMapping'
import { getNewCategory } from '#/marketplaces/categories/categorySearch'
import { getCategorySpecificsFactory } from '#/marketplaces/categories/getCategorySpecificsFactory'
import type { Item } from '#/model/item/Item'
import { categoryAt } from '../../backend/catalogue/categories'
import { controls } from '../support/controls'
import { signInNewSeller } from './support/signInNewSeller'

/**
 * Turns the outcome of a validation into a list: the paths that failed, or none when it passes.
 * Other errors are thrown on, so that a crash is not taken for a wrong field.
 */
function wrongPaths(...check: Parameters<typeof validateListing>) {
  try {
    validateListing(...check)
    return []
  } catch (error) {
    if (!ValidationError.isError(error)) throw error
    return error.inner.map(({ path }) => path)
  }
}

test('the demo items answer what their categories require, with values that are offered', async () => {
  const seller = await signInNewSeller()
  await controls.addDemoInventory(seller)
  const apiClient = APIClient()

  for (const name of ['jacket', 'bag', 'sneaker', 'camera', 'sweater', 'boot', 'watch', 'dress']) {
    const item = (await controls.getDocument(
      seller,
      `users/${seller.uid}/items/demo_${name}`,
    )) as unknown as Item
    const { brand } = item.generalDetails
    // Looked up in capitals, so the match must not depend on the case in which the item holds its
    // brand.
    expect(await TralixBrandAPI({ apiClient }).brandMapper('mercari')(brand.toUpperCase())).toBe(
      item.listings.mercari.overrides.brand,
    )

    for (const marketplaceID of ['ebay', 'etsy', 'poshmark'] as const) {
      const listing = item.listings[marketplaceID]
      const fields = await getCategorySpecificsFactory(marketplaceID)({ apiClient }, { listing })
      const categorySpecifics = toCategorySpecificsOptionsMap(fields, marketplaceID)
      const wrong = wrongPaths({ marketplaceID, item, context: { categorySpecifics } })
      // Problems with other fields are let through by the filter. The name and marketplace are
      // compared too, so that a failure tells which of the 24 pairs it belongs to.
      expect([
        name,
        marketplaceID,
        wrong.filter((path) => /categor|brand|condition/.test(path ?? '')),
      ]).toEqual([name, marketplaceID, []])

      // An answer may be the id of a scale as well as of one of its options, so both are gathered.
      // `arrayContaining` lets the fields offer more than the item uses, but not less.
      const offered = Object.values(fields)
        .flatMap(({ scales }) => Object.values(scales))
        .flatMap((scale) => [scale, ...Object.values(scale.options)].map(({ id }) => id))
      expect(offered).toEqual(expect.arrayContaining(Object.values(listing.categorySpecifics)))
    }
  }
})

test('mappers give the counterpart, or no match where there is none', async () => {
  const { uid } = await signInNewSeller({ countryCode: 'UK' })
  const dependencies = { apiClient: APIClient(), logger: Logger() }
  // Goes from a Tralix category to the marketplace's own, and gives undefined when there is no
  // match.
  const map = async (path: string, marketplace_id: string) => {
    const query = {
      general_category: categoryAt(path),
      general_category_marketplace_id: 'tralix',
      user_id: uid,
    }
    return (await categoryMapperService(dependencies, { ...query, marketplace_id })).match?.displayName
  }
  const { brandMapper } = TralixBrandAPI(dependencies)

  expect(await map('Men > Shoes > Sneakers', 'ebay')).toBe('Trainers')
  expect(await map('Women > Dresses > Maxi Dresses', 'ebay')).toBe('Casual Dresses')
  expect(await map('Books & Media > Fiction Books > Mystery', 'poshmark')).toBeUndefined()
  expect(await getNewCategory(dependencies, { marketplaceID: 'etsy', text: 'watch' })).toMatchObject({
    isLeaf: true,
  })
  expect(await brandMapper('mercari')('North')).toBe('')
  // With `true` as the second argument, the mapper is expected to hand back the name it was given.
  expect(await brandMapper('vinted', true)('North')).toBe('North')
})
