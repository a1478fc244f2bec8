/*
 * Sets up Shopify's category tree: shared names are replaced in the paths, such as Bags by
 * Handbags & Wallets, and each identifier is derived from the path.
 */
import { CategoryTree } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'

export const shopifyTree = new CategoryTree({
  pathOf: renamed({
    Women: "Women's Apparel",
    Men: "Men's Apparel",
    Kids: 'Baby & Toddler',
    'Jackets & Coats': 'Outerwear',
    Bags: 'Handbags & Wallets',
    Home: 'Home & Garden',
    Cameras: 'Cameras & Optics',
    'Books & Media': 'Media',
    'Toys & Collectibles': 'Toys & Games',
  }),
  idOf: (path) => numericId('shopify', ...path),
})
