/*
 * Checks a Shopify listing with one fixed schema that adds Shopify's length limits to the shared
 * override rules. Description, brand, SKU and barcode may stay empty, while title, price and
 * location may not.
 */
import {
  MAX_BARCODE_LENGTH,
  MAX_SKU_LENGTH,
  MAX_TAG_LENGTH,
  MAX_TITLE_LENGTH,
} from '#/model/marketplaces/constants/shopify'
import { categorySpecificsSchema } from '../categorySpecificsSchema'
import { commonOverrides, everyTag } from '../commonRules'
import { always, anything, required, requiredRecord, text, yesOrNo } from '../vocabulary'

/**
 * Location is held as an object such as one with id 1, so its test asks for a truthy value and
 * does not look inside. It uses always because a missing location has to reach the test in order
 * to fail.
 */
export const shopifySchema = requiredRecord({
  overrides: requiredRecord({
    ...commonOverrides,
    title: required(text('Title')).max(MAX_TITLE_LENGTH),
    description: text('Description'),
    brand: text('Brand'),
    price: required(text('Listing Price')),
    tags: anything.test(
      everyTag(
        'shopify',
        `Shopify character limit for Tags is ${MAX_TAG_LENGTH} Characters.`,
        (tag) => tag.length <= MAX_TAG_LENGTH,
      ),
    ),
    sku: text('SKU').max(MAX_SKU_LENGTH),
  }),
  marketplaceSpecifics: requiredRecord({
    chargeTaxes: yesOrNo,
    location: anything.test(always('Location is a required field', Boolean)),
    barcode: text('Barcode').max(MAX_BARCODE_LENGTH),
  }),
  categorySpecifics: categorySpecificsSchema,
})
