/*
 * Holds the rules for a post's content and turns a valid post into what the listing page shows.
 * `postSchema` has to run first, because `describePost` relies on its defaults and on at least one
 * size being there.
 */
import { array, boolean, type InferType, number, object, string } from 'yup'
import { lookUp } from '#/model/lookUp'
import { MAX_DESCRIPTION_LENGTH, MAX_TITLE_LENGTH, POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { formatDollars } from '../frame/formatDollars'
import { type ListingContent, photoPath } from '../frame/SiteListings'
import { DISCOUNTS } from './discountCalls'
import { poshmarkTree } from './poshmarkTree'

/**
 * The keys are the values a post may send; the texts are what the page shows.
 */
const CONDITIONS = { nwt: 'New with tags', ret: 'New with tags, boutique', not_nwt: 'Pre-owned' }

/**
 * The amount is text made of digits alone: "25" passes, while "25.50", "-5" and an empty text
 * fail.
 */
const amount = (label: string) =>
  object({
    val: string().required().matches(/^\d+$/, `${label} must be in whole dollars`).label(label),
    currency_code: string().oneOf(['USD']).required(),
  })

const sizeQuantity = object({
  size: object({
    id: string().required(),
    display: string().required(),
    size_set: string(),
    is_custom: boolean(),
  }),
  quantity_available: number().integer().min(1).required().label('Quantity'),
})

/**
 * Colors and style tags default to empty arrays, so they can be joined later without a check. The
 * limits on title, description, tags and photos come from the same constants the model uses, so
 * changing one there changes what is accepted here.
 */
export const postSchema = object({
  title: string().required().max(MAX_TITLE_LENGTH).label('Title'),
  description: string().required().max(MAX_DESCRIPTION_LENGTH).label('Description'),
  brand: string(),
  condition: string().oneOf(Object.keys(CONDITIONS)).required().label('Condition'),
  colors: array(string().required()).max(2).default([]).label('Colors'),
  style_tags: array(string().required()).max(POSHMARK.tagsLimit).default([]).label('Style tags'),
  catalog: object({
    department: string().required().label('Category'),
    category: string(),
    sub_category: string(),
  }),
  price_amount: amount('Listing price'),
  original_price_amount: amount('Original price'),
  inventory: object({ size_quantities: array(sizeQuantity).min(1).required().label('Size') }),
  pictures: array(string().required()).min(1).max(POSHMARK.imageLimit).required().label('Photos'),
  seller_shipping_discount_id: string().oneOf(Object.keys(DISCOUNTS)).label('Shipping discount'),
  seller_private_info: object({ sku: string(), cost_price: string(), other_info: string() }),
})

/** The private details are for the seller alone, and stay off the page. */
export function describePost(post: InferType<typeof postSchema>): ListingContent {
  // The page shows only the first size, even if more are sent. The schema demands at least one,
  // but the array's type does not say so, hence the optional chaining below.
  const [stock] = post.inventory.size_quantities
  // The most specific level that was sent names the category: the subcategory, else the category,
  // else the department, which is the only one required.
  const { department, category, sub_category } = post.catalog
  // Details that were not sent become empty text, except the quantity and prices, which the schema
  // requires.
  return {
    title: post.title,
    description: post.description,
    price: formatDollars(post.price_amount.val),
    size: stock?.size.display,
    photos: post.pictures.map(photoPath),
    details: {
      'Original price': formatDollars(post.original_price_amount.val),
      Quantity: String(stock?.quantity_available),
      Brand: post.brand ?? '',
      Condition: lookUp(CONDITIONS, post.condition) ?? '',
      Color: post.colors.join(', '),
      Category: poshmarkTree.nameOf(sub_category ?? category ?? department),
      'Style tags': post.style_tags.join(', '),
      Shipping: lookUp(DISCOUNTS, post.seller_shipping_discount_id)?.label ?? '',
    },
  }
}
