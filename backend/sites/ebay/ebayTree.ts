/*
 * Builds the American and the British category tree from one shape, which holds eBay's names for
 * the shared categories and the rule for identifiers. The British tree adds a rewording and
 * changes nothing else in the shape.
 */
import { lookUp } from '#/model/lookUp'
import { CategoryTree, type TreeShape } from '../../catalogue/CategoryTree'
import { numericId } from '../../catalogue/inventedId'
import { renamed } from '../../catalogue/renamed'

/** The identifiers that the app knows, by the category's name. */
const KNOWN_IDS = {
  'Jewelry & Watches': '281',
  'Home & Garden': '11700',
  'Consumer Electronics': '293',
  'Books & Magazines': '267',
  'Toys & Hobbies': '220',
  'Collectible Card Games': '2536',
  'Individual Cards': '183454',
}

const BRITISH_WORDS = {
  Sneakers: 'Trainers',
  Sweaters: 'Jumpers',
  Pants: 'Trousers',
  Vests: 'Waistcoats',
  'Tank Tops': 'Vest Tops',
  Jewelry: 'Jewellery',
  Fall: 'Autumn',
}

/**
 * The pairs are applied in turn to the running result, and each replaces the first match, capitals
 * included: 'Jewelry & Watches' becomes 'Jewellery & Watches'.
 */
export const inBritishWords = (text: string) =>
  Object.entries(BRITISH_WORDS).reduce((result, [ours, theirs]) => result.replace(ours, theirs), text)

const shape: TreeShape = {
  pathOf: renamed({
    Women: "Women's Fashion",
    'Jackets & Coats': 'Coats, Jackets & Vests',
    'Mini Dresses': 'Casual Dresses',
    'Midi Dresses': 'Casual Dresses',
    'Maxi Dresses': 'Casual Dresses',
    Bags: 'Bags & Handbags',
    Men: "Men's Fashion",
    Oxfords: 'Dress Shoes',
    Kids: 'Baby & Kids',
    Jewelry: 'Fashion Jewelry',
    Home: 'Home & Garden',
    Decor: 'Home Décor',
    Kitchen: 'Kitchen & Dining',
    Electronics: 'Consumer Electronics',
    Cameras: 'Cameras & Photo',
    'Books & Media': 'Books & Magazines',
    'Toys & Collectibles': 'Toys & Hobbies',
    'Trading Cards': 'Collectible Card Games',
    'Single Cards': 'Individual Cards',
  }),
  // A known identifier depends on the last name of the path alone. Any other category gets a
  // number made from the whole path, so equal names under different parents are told apart.
  idOf: (path) => lookUp(KNOWN_IDS, path.at(-1)) ?? numericId('ebay', ...path),
}

export const ebayTree = new CategoryTree(shape)

/** The British site has the same identifiers, and words of its own. */
export const britishEbayTree = new CategoryTree({ ...shape, reword: inBritishWords })
