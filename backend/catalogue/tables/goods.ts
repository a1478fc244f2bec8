import { SIZE_CHARTS, type SizeChart } from './sizeCharts'
import { TRAITS, type Trait } from './traits'

export const CATALOGUES = ['tralix', 'ebay', 'etsy', 'mercari', 'poshmark'] as const

export type CatalogueId = (typeof CATALOGUES)[number]

/**
 * The app's own name of a category, followed by the names that marketplaces have instead. Categories with
 * the same name in a marketplace are one there; null means that the marketplace has none.
 */
export type Name =
  | string
  | [
      string,
      Partial<Record<CatalogueId, string | null>> & { /** Where the app knows eBay's. */ ebayId?: string },
    ]

type Group = [name: Name, traits: Trait[], sizes: SizeChart | undefined, leaves: Name[]]

const { womenClothing, menClothing, waist, kids, womenShoes, menShoes } = SIZE_CHARTS
const { clothing, shoes, bag, watch, jewelry, home, camera, device, book, card, plain } = TRAITS
const unsized = undefined

const outerwear: Name = ['Jackets & Coats', { ebay: 'Coats, Jackets & Vests', mercari: 'Coats & Jackets' }]
const denimJackets: Name = ['Denim Jackets', { mercari: 'Jean Jackets', poshmark: 'Jean Jackets' }]
const sneakers: Name = ['Sneakers', { etsy: 'Sneakers & Athletic Shoes', mercari: 'Fashion Sneakers' }]
const pullovers: Name = ['Crew Neck Sweaters', { etsy: 'Pullover Sweaters', mercari: 'Crewneck' }]
const straightJeans: Name = ['Straight Leg Jeans', { poshmark: 'Straight Leg' }]
const tees: Name = ['T-Shirts', { poshmark: 'Tees' }]
const dress = (length: string): Name => [`${length} Dresses`, { ebay: 'Casual Dresses', poshmark: length }]
const accessories: Name[] = ['Belts', 'Hats', 'Scarves', 'Sunglasses']

/** Every catalogue's tree is derived from this one: departments, their groups, and what each group holds. */
// biome-ignore format: one group a line, or a few
export const GOODS: [department: Name, groups: Group[]][] = [
  [['Women', { ebay: "Women's Fashion", etsy: "Women's Wear" }], [
    [outerwear, clothing, womenClothing, ['Blazers', denimJackets, 'Puffers', 'Trench Coats']],
    ['Dresses', clothing, womenClothing, [dress('Mini'), dress('Midi'), dress('Maxi'), 'Wedding Dresses']],
    [['Tops', { etsy: 'Tops & Tees', mercari: 'Tops & Blouses' }], clothing, womenClothing, ['Blouses', 'Tank Tops', tees]],
    ['Sweaters', clothing, womenClothing, ['Cardigans', pullovers, 'Turtlenecks']],
    ['Jeans & Pants', clothing, womenClothing, ['Leggings', 'Skinny Jeans', straightJeans, 'Wide Leg Pants']],
    ['Skirts', clothing, womenClothing, ['A-Line Skirts', 'Pencil Skirts', 'Pleated Skirts']],
    ['Shoes', shoes, womenShoes, ['Boots', 'Flats', ['Heels', { etsy: 'Pumps' }], 'Sandals', sneakers]],
    [['Bags', { ebay: 'Bags & Handbags', etsy: 'Bags & Purses', mercari: 'Handbags' }], bag, unsized,
      ['Backpacks', 'Crossbody Bags', ['Satchels', { etsy: 'Top Handle Bags' }], 'Totes', 'Wallets']],
    ['Accessories', plain, unsized, accessories],
  ]],
  [['Men', { ebay: "Men's Fashion", etsy: "Men's Wear" }], [
    [outerwear, clothing, menClothing, ['Bomber Jackets', denimJackets, 'Parkas', 'Vests']],
    [['Shirts', { etsy: 'Shirts & Tees', mercari: 'Tops' }], clothing, menClothing, ['Button-Down Shirts', 'Polos', tees]],
    ['Sweaters', clothing, menClothing, ['Cardigans', pullovers, 'Hoodies']],
    ['Jeans & Pants', clothing, waist, ['Chinos', 'Shorts', 'Slim Jeans', straightJeans]],
    ['Shoes', shoes, menShoes, ['Boots', 'Loafers', ['Oxfords', { ebay: 'Dress Shoes' }], 'Sandals', sneakers]],
    ['Accessories', plain, unsized, [...accessories, 'Ties']],
  ]],
  [['Kids', { ebay: 'Baby & Kids' }], [
    ['Clothing', clothing, kids, ['Bottoms', 'Coats', 'One-Pieces', 'Tops']],
    ['Costumes', plain, kids, ['Animal Costumes', 'Superhero Costumes']],
  ]],
  [['Jewelry & Watches', { ebayId: '281', etsy: 'Jewelry' }], [
    ['Watches', watch, unsized, ['Pocket Watches', ['Smartwatches', { etsy: null }], ['Wristwatches', { etsy: 'Wrist Watches' }]]],
    [['Jewelry', { ebay: 'Fashion Jewelry', etsy: 'Everyday Jewelry' }], jewelry, unsized, ['Bracelets', 'Earrings', 'Necklaces', 'Rings']],
  ]],
  [['Home', { ebay: 'Home & Garden', ebayId: '11700', etsy: 'Home & Living' }], [
    [['Decor', { ebay: 'Home Décor', poshmark: 'Accents' }], home, unsized, ['Candle Holders', 'Picture Frames', 'Vases', 'Wall Art']],
    [['Kitchen', { ebay: 'Kitchen & Dining', etsy: 'Kitchen & Dining' }], home, unsized, ['Cookware', 'Dinnerware', 'Mugs']],
    ['Bedding', home, unsized, ['Blankets', 'Pillows', 'Quilts']],
  ]],
  [['Electronics', { ebay: 'Consumer Electronics', ebayId: '293', etsy: 'Electronics & Accessories' }], [
    [['Cameras', { ebay: 'Cameras & Photo', mercari: 'Cameras & Photography' }], camera, unsized, ['Digital Cameras', 'Film Cameras', 'Lenses']],
    ['Audio', device, unsized, ['Headphones', 'Speakers', 'Turntables']],
    [['Video Games', { etsy: null }], device, unsized, ['Consoles', 'Controllers']],
  ]],
  [['Books & Media', { ebay: 'Books & Magazines', ebayId: '267', mercari: 'Books', poshmark: null }], [
    ['Fiction Books', book, unsized, ['Fantasy', 'Mystery', 'Romance']],
    ['Nonfiction Books', book, unsized, ['Biographies', 'Cookbooks', 'History']],
  ]],
  [['Toys & Collectibles', { ebay: 'Toys & Hobbies', ebayId: '220', etsy: 'Toys & Games', poshmark: null }], [
    [['Trading Cards', { ebay: 'Collectible Card Games', ebayId: '2536' }], card, unsized,
      [['Single Cards', { ebay: 'Individual Cards', ebayId: '183454' }], 'Sealed Packs']],
    ['Toys', plain, unsized, ['Action Figures', 'Board Games', 'Building Sets', 'Stuffed Animals']],
  ]],
]

/** What eBay's British site says instead. */
export const BRITISH_WORDS = {
  Sneakers: 'Trainers',
  Sweaters: 'Jumpers',
  Pants: 'Trousers',
  Vests: 'Waistcoats',
  'Tank Tops': 'Vest Tops',
  Jewelry: 'Jewellery',
  Fall: 'Autumn',
}
