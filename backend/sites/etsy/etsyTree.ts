/*
 * Builds Etsy's category tree from its names for the shared categories. A key may be a single name
 * or, like 'Women > Tops', a path.
 */
import { CategoryTree } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'

export const etsyTree = new CategoryTree({
  pathOf: renamed({
    Women: "Women's Wear",
    'Women > Tops': 'Tops & Tees',
    'Crew Neck Sweaters': 'Pullover Sweaters',
    Heels: 'Pumps',
    Sneakers: 'Sneakers & Athletic Shoes',
    Bags: 'Bags & Purses',
    Satchels: 'Top Handle Bags',
    Men: "Men's Wear",
    Shirts: 'Shirts & Tees',
    'Jewelry & Watches': 'Jewelry',
    Smartwatches: null,
    Wristwatches: 'Wrist Watches',
    Jewelry: 'Everyday Jewelry',
    Home: 'Home & Living',
    Kitchen: 'Kitchen & Dining',
    Electronics: 'Electronics & Accessories',
    'Video Games': null,
    'Toys & Collectibles': 'Toys & Games',
  }),
  // The site's name goes in first, so an equal path on another site does not give the same input.
  idOf: (path) => numericId('etsy', ...path),
})
