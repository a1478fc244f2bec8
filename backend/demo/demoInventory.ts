/*
 * Holds the demo goods as short rows, with the labels they may carry and the clock helper that
 * turns ages into timestamps. The rows are plain data: `buildDemoItem` expands one into a full
 * item, `fileInCatalogue` uses its category, brand and size to fill in each marketplace's fields,
 * and `addDemoLikes` finds stored items again by the row's key. Ages are counted back from the
 * present, so the goods look equally fresh whenever they are loaded.
 */
import type { colorsMap } from '#/model/taxonomy/colorsMap'
import type { ConditionId } from '#/model/taxonomy/conditions/conditionIds'
import type { SiteName } from '../sites/frame/SiteName'

/**
 * In milliseconds since the epoch, counted in days of exactly 24 hours: `daysAgo(2)` lies
 * 172,800,000 ms back. The clock is read at each call, so two calls with the same number can
 * differ slightly.
 */
export const daysAgo = (days: number) => Date.now() - days * 86_400_000

/**
 * Rows and the items built from them refer to these by key, such as `springDrop`, not by the name
 * shown. A renamed key therefore no longer matches items that are already stored.
 */
export const DEMO_LABELS = {
  consignment: { name: 'Consignment', color: '#35C7A6' },
  springDrop: { name: 'Spring Drop', color: '#FF4677' },
  vintage: { name: 'Vintage', color: '#FE9D48' },
}

/**
 * `DETECTED_ITEMS` uses this shape too, so a new required field has to be filled in there as well.
 */
export interface DemoRow {
  title: string
  /** Left out of a draft that is only begun. */
  description?: string
  sku: string
  /**
   * Empty for goods without a brand, as with the vase; the empty text is then passed on without
   * being looked up in a marketplace's catalogue.
   */
  brand: string
  /** A leaf of the app's own catalogue. */
  category: string
  /**
   * Used as both label and value of the size option, and mapped to marketplaces as a US size.
   * Without it the option is null and no size fields are filled in.
   */
  size?: string
  /** Further photos by their files' names, for a marketplace that asks for more than one. */
  closeUps?: string[]
  /** The answers to what a marketplace requires in that category, by the names in the catalogue. */
  traits?: Record<string, string>
  /**
   * Read by position: the condition first, then the main color.
   */
  look: [ConditionId, keyof typeof colorsMap]
  /** In dollars. */
  money: [price: number, cost: number]
  /**
   * The whole weight, split into pounds and ounces for the form: the boots' 52 become 3 pounds and
   * 4 ounces.
   */
  ounces: number
  /**
   * Gives the creation date, and the date of the last change where there is no sale. Keep it above
   * the sale's `daysAgo`, as with the boots' 27 and 6, or the item would be sold before it
   * existed.
   */
  daysOld: number
  units?: number
  tags?: string[]
  /**
   * Keys of `DEMO_LABELS`; left out, the item gets an empty list.
   */
  labels?: (keyof typeof DEMO_LABELS)[]
  /**
   * Its presence also marks the item complete; without it the item is in progress. An empty list
   * would still count as complete.
   */
  listedOn?: SiteName[]
  /** Its other listings were taken down that day. */
  sale?: { on: SiteName; daysAgo: number; price: number; fees: number; shipping: number }
  /** Stored as the first version of the app left it. */
  isOldest?: true
}

/** By the name of the photo, which is also the end of the item's id. */
// biome-ignore format: an item reads best as one block of a few lines
export const DEMO_INVENTORY: Record<string, DemoRow> = {
  jacket: {
    title: 'Denim Trucker Jacket, Medium Wash', sku: 'JKT-0412', brand: 'Northline',
    category: 'Men > Jackets & Coats > Denim Jackets', size: 'M',
    description: 'Classic trucker cut in sturdy cotton denim. All buttons present, light fading at the cuffs.',
    look: ['t_preowned_excellent', 't_Blue'], money: [64, 14], ounces: 30, daysOld: 2,
    tags: ['denim', 'trucker'], listedOn: ['ebay', 'poshmark', 'mercari'],
  },
  bag: {
    title: 'Saddle Brown Leather Satchel', sku: 'BAG-0091', brand: 'Alder & Finch',
    category: 'Women > Bags > Satchels',
    description: 'Full-grain leather with a brass turn lock. Clean lining, one faint scuff on the base.',
    look: ['t_preowned', 't_Brown'], money: [148, 55], ounces: 34, daysOld: 5,
    labels: ['consignment', 'springDrop'], listedOn: ['ebay', 'poshmark'],
  },
  sneaker: {
    title: 'Low-Top Court Sneakers, Size 9', sku: 'SHO-0233', brand: 'Kestrel Athletic',
    category: 'Men > Shoes > Sneakers', size: '9',
    description: 'White leather with a green heel tab. Never worn, in the original box.',
    look: ['t_newWithTagsBox', 't_White'], money: [52.5, 21], ounces: 40, daysOld: 9, units: 3,
    listedOn: ['ebay', 'mercari'],
  },
  camera: {
    title: '35mm Rangefinder Film Camera', sku: 'CAM-0017', brand: 'Heron Optics',
    category: 'Electronics > Cameras > Film Cameras', traits: { Focus: 'Manual' },
    description: 'Tested with film: the shutter fires at every speed and the lens is clear. New light seals.',
    look: ['t_preowned', 't_Silver'], money: [189, 60], ounces: 28, daysOld: 16,
    tags: ['film', 'rangefinder'], labels: ['vintage'], listedOn: ['ebay', 'etsy', 'shopify'],
  },
  sweater: {
    title: 'Cream Cable Knit Wool Sweater', sku: 'SWT-0154', brand: 'Fernhurst',
    category: 'Women > Sweaters > Crew Neck Sweaters', size: 'S',
    description: 'Heavy pure wool with a ribbed crew neck. No holes and no pilling.',
    look: ['t_preowned_excellent', 't_Cream'], money: [44, 8], ounces: 22, daysOld: 34,
    listedOn: ['poshmark', 'mercari', 'depop'],
  },
  boot: {
    title: 'Brown Leather Chelsea Boots, Size 10', sku: 'SHO-0198', brand: 'Oakworth',
    category: 'Men > Shoes > Boots', size: '10',
    description: 'Freshly conditioned, with firm elastic and plenty of tread left.',
    look: ['t_preowned', 't_Brown'], money: [78, 18], ounces: 52, daysOld: 27,
    listedOn: ['ebay', 'poshmark'], sale: { on: 'ebay', daysAgo: 6, price: 72, fees: 9.84, shipping: 11.2 },
  },
  watch: {
    title: 'Gold-Tone Dress Watch, Leather Strap', sku: 'WCH-0026', brand: 'Sable Timeworks',
    category: 'Jewelry & Watches > Watches > Wristwatches', traits: { Movement: 'Quartz' },
    description: 'Keeps good time on a new battery. The crystal is free of scratches.',
    look: ['t_preowned_excellent', 't_Gold'], money: [95, 30], ounces: 6, daysOld: 58,
    labels: ['consignment', 'vintage'],
    listedOn: ['mercari', 'etsy'], sale: { on: 'mercari', daysAgo: 41, price: 95, fees: 9.5, shipping: 4.99 },
  },
  dress: {
    title: 'Green Polka Dot Sundress', sku: 'DRS-0307', brand: 'Meadow & Loom',
    category: 'Women > Dresses > Midi Dresses', size: '6',
    description: 'Light cotton midi with a fitted waist and adjustable straps. Tags attached.',
    look: ['t_newWithTagsBox', 't_Green'], money: [38, 9], ounces: 9, daysOld: 1,
    tags: ['summer', 'midi'], labels: ['springDrop'], closeUps: ['dressBodice', 'dressSkirt'],
  },
  vase: {
    title: 'Stoneware Bud Vase with Blue Band', sku: 'HOM-0063', brand: '',
    category: 'Home > Decor > Vases',
    look: ['t_preowned_excellent', 't_Beige'], money: [26, 3], ounces: 19, daysOld: 0,
  },
  jeans: {
    title: 'Straight Leg Jeans, Dark Rinse, 32x32', sku: 'JNS-0008', brand: 'Ridge Denim',
    category: 'Men > Jeans & Pants > Straight Leg Jeans', size: '32',
    description: 'Mid rise with a zip fly. The hems are original and barely worn.',
    look: ['t_preowned', 't_Blue'], money: [32, 6], ounces: 24, daysOld: 700, isOldest: true,
  },
}
