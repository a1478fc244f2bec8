/*
 * Describes the parts of Facebook's answers that are read, and reads them without throwing when
 * they are absent. Callers pass in a raw answer of unknown shape and get its data, its errors or
 * its categories. Only the outer layers are tested at run time; the types below them are
 * assumptions, which is why nearly every nested field may be missing or null.
 */
import { isRecord, listOrEmpty, recordOrEmpty } from '#/model/storedValues'

type Maybe<Value> = Value | null | undefined

export type GraphQLError = { message?: Maybe<string>; code?: Maybe<number>; path?: Maybe<string[]> }

/**
 * A tree: the children are nodes of the same shape, and a node without any may have null or no
 * list.
 */
export type CategoryNode = {
  id?: string
  name?: string
  navigational_name?: string
  virtual_category_ordered_children?: Maybe<CategoryNode[]>
}

export type AttributeDefinition = {
  attribute_id?: string
  attribute_name?: string
  attribute_type?: string
  value_label_inputs?: Maybe<{ value?: string; value_id?: string }[]>
}

/**
 * One way to ship a given parcel. The prepaid label takes its price and service fields from the
 * option whose shipping_service_type matches the seller's carrier.
 */
export type CarrierOption = {
  shipping_service_type: string
  display_name: string
  /** In cents. */
  cost_amount: number
  calculation_logic_version: number
  commerce_shipping_carrier: string
  estimated_shipping_time: { min_days_to_arrival: number; max_days_to_arrival: number }
  logo_image_source_light?: Maybe<{ uri?: string }>
}

type Photo = { id: string; image: { uri: string } }

type Viewer = {
  actor?: Maybe<{ id?: string; name?: string }>
  marketplace_settings?: Maybe<{ current_marketplace?: Maybe<{ id?: string; primary_currency?: string }> }>
  composerMultiLevelCategories?: Maybe<{ categories_virtual_taxonomy?: Maybe<CategoryNode[]> }>
  marketplace_categories?: unknown
  definitions?: Maybe<AttributeDefinition[]>
  marketplace_product_details_page?: Maybe<{
    target?: Maybe<{ listing_photos?: Maybe<Photo[]>; listing_price?: Maybe<{ amount?: string }> }>
  }>
}

/** All that is read of any query's `data`. Each answer holds its own few of these, or null in their place. */
type Data = {
  viewer?: Maybe<Viewer>
  listing?: Maybe<{ id: string; listing_photos?: Photo[]; listing_price?: { formatted_amount: string } }>
  shippingOptionsData?: Maybe<CarrierOption[]>
  marketplace_listing_create?: Maybe<{ listing?: Maybe<{ id?: string | number }> }>
  commerce_for_sale_item_delete?: unknown
}

// An answer that is no JSON arrives as a text, and has neither data nor errors.

export const dataOf = (answer: unknown): Data =>
  isRecord(answer) && isRecord(answer.data) ? answer.data : {}

/**
 * The list may hold null elements, so each passes through recordOrEmpty before a caller reads its
 * fields. An answer that is no record gives an empty list.
 */
export const errorsOf = (answer: unknown): GraphQLError[] =>
  isRecord(answer) ? listOrEmpty(answer.errors as Maybe<GraphQLError>[]).map(recordOrEmpty) : []

export function readCategories(answer: unknown) {
  // dataOf falls back to an empty object, so this needs no check of its own. Without a viewer both
  // results are undefined.
  const { viewer } = dataOf(answer)
  return {
    categories: viewer?.composerMultiLevelCategories?.categories_virtual_taxonomy,
    legacy: viewer?.marketplace_categories,
  }
}
