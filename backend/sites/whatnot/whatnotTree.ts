/*
 * Gives the shared category tree its Whatnot form, with renamed categories and ids computed from
 * paths.
 */
import { CategoryTree } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'

export const whatnotTree = new CategoryTree({
  pathOf: renamed({
    Women: "Women's Fashion",
    Men: "Men's Fashion",
    Kids: 'Baby & Kids',
    Home: 'Home & Garden',
    Cameras: 'Cameras & Photography',
    'Books & Media': 'Books',
    'Toys & Collectibles': 'Toys & Hobbies',
  }),
  // The id is the Base64 form of "ProductTaxonomyNode:" followed by the number.
  idOf: (path) => btoa(`ProductTaxonomyNode:${numericId('whatnot', ...path)}`),
})
