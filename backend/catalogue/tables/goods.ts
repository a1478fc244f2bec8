/*
 * Holds the goods as a compact table of departments, groups and leaves, and flattens it once, at
 * load, into a list with one entry for each leaf. Traits and sizes are written once for a group,
 * and the flattening hands them to the leaves below it. The list keeps the order of the table, and
 * a `CategoryTree` walks it in that order, so moving a row also moves its categories there.
 */
import { SIZE_CHARTS, type SizeChart } from './sizeCharts'
import { TRAITS, type Trait } from './traits'

/** One kind of goods: a leaf of the app's own tree, and what every marketplace wants to know of it. */
export interface Kind {
  /**
   * Joined with " > ", these are the path that `kindAt` compares exactly, such as "Men > Shoes >
   * Boots". The app's own tree also hashes them into its identifiers, so renaming a group changes
   * its identifier and those of its leaves.
   */
  names: [department: string, group: string, leaf: string]
  traits: Trait[]
  /**
   * Undefined for goods without sizes. It does not depend on the traits: costumes have plain
   * traits and still use the kids' chart.
   */
  sizes?: SizeChart
}

/**
 * The row for skirts, with three leaves, becomes three kinds that share one traits array and one
 * chart object, so a change to either in place would reach its siblings too. Leaves that need
 * another chart need a group of their own, as men's jeans and pants have with `waist`.
 */
type Group = [name: string, traits: Trait[], sizes: SizeChart | undefined, leaves: string[]]

const { womenClothing, menClothing, waist, kids, womenShoes, menShoes } = SIZE_CHARTS
const { clothing, shoes, bag, watch, jewelry, home, camera, device, book, card, plain } = TRAITS
/**
 * The leaves come last in a group's tuple, so the place of the chart must be filled even when
 * there is none.
 */
const unsized = undefined

/**
 * Women and Men both use this list, so an entry added here appears under both. The row for Men
 * spreads it into a new array, which keeps its ties out of the one for Women.
 */
const accessories = ['Belts', 'Hats', 'Scarves', 'Sunglasses']

// biome-ignore format: one group a line
const GOODS: [department: string, groups: Group[]][] = [
  ['Women', [
    ['Jackets & Coats', clothing, womenClothing, ['Blazers', 'Denim Jackets', 'Puffers', 'Trench Coats']],
    ['Dresses', clothing, womenClothing, ['Mini Dresses', 'Midi Dresses', 'Maxi Dresses', 'Wedding Dresses']],
    ['Tops', clothing, womenClothing, ['Blouses', 'Tank Tops', 'T-Shirts']],
    ['Sweaters', clothing, womenClothing, ['Cardigans', 'Crew Neck Sweaters', 'Turtlenecks']],
    ['Jeans & Pants', clothing, womenClothing, ['Leggings', 'Skinny Jeans', 'Straight Leg Jeans', 'Wide Leg Pants']],
    ['Skirts', clothing, womenClothing, ['A-Line Skirts', 'Pencil Skirts', 'Pleated Skirts']],
    ['Shoes', shoes, womenShoes, ['Boots', 'Flats', 'Heels', 'Sandals', 'Sneakers']],
    ['Bags', bag, unsized, ['Backpacks', 'Crossbody Bags', 'Satchels', 'Totes', 'Wallets']],
    ['Accessories', plain, unsized, accessories],
  ]],
  ['Men', [
    ['Jackets & Coats', clothing, menClothing, ['Bomber Jackets', 'Denim Jackets', 'Parkas', 'Vests']],
    ['Shirts', clothing, menClothing, ['Button-Down Shirts', 'Polos', 'T-Shirts']],
    ['Sweaters', clothing, menClothing, ['Cardigans', 'Crew Neck Sweaters', 'Hoodies']],
    ['Jeans & Pants', clothing, waist, ['Chinos', 'Shorts', 'Slim Jeans', 'Straight Leg Jeans']],
    ['Shoes', shoes, menShoes, ['Boots', 'Loafers', 'Oxfords', 'Sandals', 'Sneakers']],
    ['Accessories', plain, unsized, [...accessories, 'Ties']],
  ]],
  ['Kids', [
    ['Clothing', clothing, kids, ['Bottoms', 'Coats', 'One-Pieces', 'Tops']],
    ['Costumes', plain, kids, ['Animal Costumes', 'Superhero Costumes']],
  ]],
  ['Jewelry & Watches', [
    ['Watches', watch, unsized, ['Pocket Watches', 'Smartwatches', 'Wristwatches']],
    ['Jewelry', jewelry, unsized, ['Bracelets', 'Earrings', 'Necklaces', 'Rings']],
  ]],
  ['Home', [
    ['Decor', home, unsized, ['Candle Holders', 'Picture Frames', 'Vases', 'Wall Art']],
    ['Kitchen', home, unsized, ['Cookware', 'Dinnerware', 'Mugs']],
    ['Bedding', home, unsized, ['Blankets', 'Pillows', 'Quilts']],
  ]],
  ['Electronics', [
    ['Cameras', camera, unsized, ['Digital Cameras', 'Film Cameras', 'Lenses']],
    ['Audio', device, unsized, ['Headphones', 'Speakers', 'Turntables']],
    ['Video Games', device, unsized, ['Consoles', 'Controllers']],
  ]],
  ['Books & Media', [
    ['Fiction Books', book, unsized, ['Fantasy', 'Mystery', 'Romance']],
    ['Nonfiction Books', book, unsized, ['Biographies', 'Cookbooks', 'History']],
  ]],
  ['Toys & Collectibles', [
    ['Trading Cards', card, unsized, ['Single Cards', 'Sealed Packs']],
    ['Toys', plain, unsized, ['Action Figures', 'Board Games', 'Building Sets', 'Stuffed Animals']],
  ]],
]

/** Every catalogue's tree is derived from these. */
export const KINDS = GOODS.flatMap(([department, groups]) =>
  groups.flatMap(([group, traits, sizes, leaves]) =>
    leaves.map((leaf): Kind => ({ names: [department, group, leaf], traits, sizes })),
  ),
)
