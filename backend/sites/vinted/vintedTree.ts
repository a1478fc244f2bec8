/*
 * Gives the shared category tree its Vinted form: general names such as Sneakers are replaced by
 * British ones such as Trainers, and ids are computed from category paths.
 */
import { CategoryTree } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'

export const vintedTree = new CategoryTree({
  pathOf: renamed({
    'Jackets & Coats': 'Outerwear',
    Sweaters: 'Jumpers & Sweaters',
    'Crew Neck Sweaters': 'Crew Neck Jumpers',
    'Jeans & Pants': 'Jeans & Trousers',
    'Wide Leg Pants': 'Wide Leg Trousers',
    Sneakers: 'Trainers',
    Vests: 'Gilets',
    'Jewelry & Watches': 'Jewellery & Watches',
    Jewelry: 'Jewellery',
    'Books & Media': 'Entertainment',
    'Toys & Collectibles': 'Hobbies & Collectables',
  }),
  // The whole path goes in, not just the last name.
  idOf: (path) => numericId('vinted', ...path),
})
