import { array, boolean, number, type ObjectShape, object, type Schema, string } from 'yup'
import { weightUnits } from '#/model/marketplaces/constants/facebook'

const text = string().required()
const textOrNone = string().nullable()

/** Without the default, the validator makes up an empty record for a missing one and finds fault with that. */
const optional = (shape: ObjectShape) => object(shape).default(undefined)
const orNone = (shape: ObjectShape) => optional(shape).nullable()
const required = (shape: ObjectShape) => optional(shape).required()

const graphQLErrorSchema = object({
  message: string(),
  severity: string(),
  code: number(),
  api_error_code: number(),
  summary: string(),
  description: string(),
  description_raw: string(),
  is_silent: boolean(),
  is_transient: boolean(),
  requires_reauth: boolean(),
  allow_user_retry: boolean(),
  fbtrace_id: string(),
  www_request_id: string(),
  path: array(string()),
})

export const GraphQLResponse = (data: Schema) =>
  object({ data, errors: array(graphQLErrorSchema).default([]) })

const primaryListingPhotoSchema = required({ id: text, image: required({ uri: text }) })

const weight = optional({ unit: text.oneOf(weightUnits), value: number().required() })

const shippingOptionSchema = orNone({
  shipping_cost_option: string().oneOf(['BUYER_PAID_SHIPPING', 'SELLER_PAID_SHIPPING']),
  id: string(),
  cost: optional({ formatted_amount: string() }),
  shipping_label_rate_type: textOrNone,
  shipping_package_weight: orNone({ big_weight: weight, small_weight: weight }),
  shipping_label_rate_code: textOrNone,
  shipping_label_price: orNone({ formatted_amount: string() }),
  commerce_shipping_carrier: textOrNone,
  shipping_calculation_logic_version: number().nullable(),
  shipping_service_display_name: textOrNone,
  shipping_service_type: textOrNone,
})

const attributeSchema = object({
  attribute_id: textOrNone,
  attribute_name: text,
  attribute_type: text,
  attribute_value_id: textOrNone,
  value: text,
  label: text,
})

const DELIVERY_TYPES = ['IN_PERSON', 'PUBLIC_MEETUP', 'DOOR_PICKUP', 'DOOR_DROPOFF', 'SHIPPING_ONSITE']

/** A listing as the edit query gives it. */
export const facebookCompleteItemSchema = required({
  attribute_data: array(attributeSchema).defined().nullable(),
  listing_photos: array(primaryListingPhotoSchema),
  listing_price: required({ formatted_amount: text }),
  marketplace_hashtags: optional({ edges: array(object({ node: required({ id: text, tag_name: text }) })) }),
  marketplace_listing_category_id: text,
  marketplace_listing_virtual_taxonomy_category: orNone({ id: text, name: text }),
  marketplace_listing_title: string(),
  redacted_description: optional({ text: string() }),
  listing_inventory_type: text,
  sku: textOrNone,
  id: text,
  shipping_profile: orNone({ fixed_cost_shipping_options: orNone({ nodes: array(shippingOptionSchema) }) }),
  delivery_types: array(text.oneOf(DELIVERY_TYPES)).required(),
})

const detailsPhotoSchema = object({
  id: string(),
  accessibility_caption: string(),
  image: optional({ height: number(), width: number(), uri: string(), sprited: number() }),
})

export const itemDetailsSchema = object({
  viewer: orNone({
    marketplace_product_details_page: orNone({
      target: optional({
        listing_photos: array(detailsPhotoSchema),
        listing_price: optional({
          formatted_amount_zeros_stripped: string(),
          amount: string(),
          currency: string(),
        }),
      }),
    }),
  }),
})

const listingSetSchema = object({
  node: required({
    first_listing: required({
      id: text,
      base_marketplace_listing_title: string(),
      formatted_price: required({ text }),
      primary_listing_photo: primaryListingPhotoSchema.notRequired(),
      creation_time: number().required(),
    }),
  }),
  cursor: text,
})

/** One page of the seller's listings. */
export const facebookPartialItemsResponseSchema = object({
  data: required({
    viewer: required({ marketplace_listing_sets: optional({ edges: array(listingSetSchema).required() }) }),
  }),
})

export const facebookPartialItemsPaginationSchema = object({
  data: required({ page_info: required({ end_cursor: textOrNone, has_next_page: boolean().required() }) }),
})

export const facebookMarketplaceSettingsSchema = object({
  current_marketplace: required({ primary_currency: text }),
  sell_location: optional({
    latitude: number().required(),
    longitude: number().required(),
    reverse_geocode_detailed: required({ city: text, postal_code: text, country_alpha_two: text }),
  }),
})
