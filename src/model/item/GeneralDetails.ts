import type { Category } from '../taxonomy/category'
import type { ItemImage } from './ItemImage'

/** For sellers outside the US the two fields hold kilograms and grams. */
export type Weight = { pounds: string; ounces: string }

/** Inches in the US, centimetres elsewhere. */
export type Dimensions = { length: string; width: string; height: string }

export type LabelledValue = { label: string; value: string }

export type Size = {
  option: LabelledValue | '' | null
  scale: LabelledValue | '' | null
  /** The category for which the size was chosen. */
  categoryId?: string
}

/** The seller's values for every marketplace. What a form edits as a number is held as text. */
export type GeneralDetails = {
  images: ItemImage[]
  videos: unknown[]
  title: string
  description: string
  notes: string
  brand: string
  /** Condition and colours are identifiers of the app's taxonomy. */
  condition: string
  primaryColor: string
  secondaryColor: string
  sku: string
  /** Superseded by `categoryV2`. */
  category: string
  categoryV2?: Category
  weight: Weight
  dimensions: Dimensions
  price: string
  cost: string
  tags: string[]
  /** Units in stock. */
  quantity: string
  size: Size
  zipCode?: string
}
