import { uniqBy } from 'es-toolkit'
import type { Category } from '../taxonomy/category'
import { type ShippingClass, shippingCarriers } from './shippingCarriers'

/** What decides the labels of a package: its weight in ounces, its volume in cubic inches, and what is in it. */
export interface Parcel {
  weight: number
  volume: number
  category?: Pick<Category, 'displayPath'>
}

/** What names a class to the seller. Mercari's live list has these too. */
export type ShippingLabel = Pick<
  ShippingClass,
  'id' | 'name' | 'fee' | 'carrier' | 'carrierDisplayName' | 'etaForSeller'
> & { handlingType: string }

const STANDARD_TYPES = [
  'shippo_usps:standard',
  'fedex:standard',
  'fedex:smartpost',
  'ups:standard',
  'ups:surepost',
  'ups:pack_and_ship',
]

const MEDIA_CATEGORIES = [
  'Books > Nonfiction Books',
  'Books > Reference Books',
  'Books > Fiction Books',
  'Vintage & collectibles > Antique',
  'Vintage & collectibles > Fiction Books',
  'Vintage & collectibles > Nonfiction Books',
  'Handmade > Books and zines',
  'Other > Other Books',
  'Electronics > Media > Blu-ray',
  'Electronics > Media > DVD',
  'Electronics > Media > VHS',
  'Electronics > Media > Other',
  'Handmade > Music > Vinyl',
  'Handmade > Music > Tape',
  'Electronics > Media > CD',
]

const typeOf = ({ carrier, handlingType }: ShippingLabel) => `${carrier}:${handlingType}`

const mentions = (text: string, piece: string) => text.toLowerCase().includes(piece.toLowerCase())

function typesFor(category: Parcel['category']): string[] {
  const path = category?.displayPath ?? []
  const types = [...STANDARD_TYPES]
  if (MEDIA_CATEGORIES.some((media) => mentions(path.join(' > '), media)))
    types.push('shippo_usps:media_mail')
  if (mentions(path[1] ?? '', 'Trading Cards')) types.push('shippo_usps:first_class_envelope')
  return types
}

/** A heavier band takes a light parcel too: that is how a bulky one travels. */
export const takes = ({ maxWeight, packageSize }: ShippingClass, { weight, volume }: Parcel) =>
  weight <= maxWeight && volume <= packageSize

/** Every class of the table that may carry the parcel, type by type, the lightest band first. */
export const classesFor = (parcel: Parcel) =>
  typesFor(parcel.category).flatMap((type) =>
    shippingCarriers.filter((each) => typeOf(each) === type && takes(each, parcel)),
  )

/** The seller chooses among carriers and kinds of handling, not among weight bands. */
export const firstOfEachType = (labels: readonly ShippingLabel[]) => uniqBy(labels, typeOf)

export function displayValue({ carrierDisplayName, etaForSeller, fee, name, handlingType }: ShippingLabel) {
  const text = `${carrierDisplayName} / ${etaForSeller} / $ ${(fee / 100).toFixed(2)} / ${name}`
  return handlingType === 'pack_and_ship' ? `${text} / Packaging included` : text
}
