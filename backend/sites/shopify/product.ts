/*
 * Holds the rules for a product and turns a valid one into the content of its listing page.
 * `describeProduct` expects a product that has passed `productSchema`; the photos are left to the
 * caller, who has their keys. `isPublished` reads the stored `sent` to tell whether a listing has
 * been published.
 */
import { array, boolean, type InferType, number, object, string } from 'yup'
import { MAX_TITLE_LENGTH, SHOPIFY } from '#/model/marketplaces/constants/shopify'
import { isRecord } from '#/model/storedValues'
import { formatDollars } from '../frame/formatDollars'
import type { ListingContent, SiteListing } from '../frame/SiteListings'
import { shopifyTree } from './shopifyTree'
import { COLLECTIONS } from './store'

/**
 * Up to two decimals may follow the digits: "12", "12." and "12.5" pass, while "12.345" and ".5"
 * do not.
 */
const money = (label: string) => string().matches(/^\d+(\.\d{0,2})?$/, `${label} is not a number`)

/**
 * A variant must name exactly one stock entry, with its location. Cost and compare-at price may be
 * null, but the price must be there.
 */
const variant = object({
  inventoryItem: object({ cost: money('Cost').nullable(), tracked: boolean().required() }),
  price: money('Price').required("Price can't be blank"),
  compareAtPrice: money('Compare at price').nullable(),
  barcode: string(),
  sku: string(),
  weight: number().min(0).required(),
  weightUnit: string().oneOf(['POUNDS', 'OUNCES', 'KILOGRAMS', 'GRAMS']).required(),
  inventoryQuantities: array(
    object({
      availableQuantity: number().integer().required(),
      locationId: string().required('Inventory needs a location'),
    }),
  )
    .length(1)
    .required(),
  taxable: boolean(),
})

/**
 * Only collections of the type "custom" can be joined by name of their id; the schema refuses the
 * others.
 */
const customCollections = COLLECTIONS.filter(({ type }) => type === 'custom').map(({ id }) => id)

/**
 * `strict` turns off yup's conversions, so a weight sent as the text "5" is refused instead of
 * becoming a number. The description has to be present but may be empty.
 */
export const productSchema = object({
  title: string().required("Title can't be blank").max(MAX_TITLE_LENGTH, 'Title is too long'),
  descriptionHtml: string().defined(),
  tags: array(string().required()),
  standardProductType: object({ productTaxonomyNodeId: string().required() }).optional(),
  customProductType: string(),
  collectionsToJoin: array(string().oneOf(customCollections, 'Collection does not exist').required()),
  vendor: string(),
  variants: array(variant).length(1).required(),
  status: string().oneOf(['ACTIVE']).required(),
}).strict()

/** The demo's products were never sent, and are all published. */
export const isPublished = ({ sent }: SiteListing) => !isRecord(sent) || 'publicationId' in sent

/** The cost is for the seller alone, and stays off the page. */
export function describeProduct(product: InferType<typeof productSchema>): Omit<ListingContent, 'photos'> {
  // The schema allows exactly one variant, but the array's type does not say so; the defaults
  // satisfy the compiler.
  const [{ price = '', compareAtPrice, sku, barcode, weight, weightUnit, inventoryQuantities } = {}] =
    product.variants
  const category = product.standardProductType?.productTaxonomyNodeId
  // Filtering the full list keeps the order of `COLLECTIONS`, not the order in which the ids were
  // sent.
  const collections = COLLECTIONS.filter(({ id }) => product.collectionsToJoin?.includes(id))
  // Each "<br>" becomes a line break, while other markup stays as it is. Values that were not sent
  // become empty text, and so does a weight of 0; a weight of 2 in "POUNDS" is shown as "2
  // pounds".
  return {
    title: product.title,
    description: product.descriptionHtml.replaceAll('<br>', '\n'),
    price: formatDollars(price),
    details: {
      'Compare at': compareAtPrice ? formatDollars(compareAtPrice) : '',
      Quantity: String(inventoryQuantities?.[0]?.availableQuantity),
      Vendor: product.vendor ?? '',
      Category: category ? shopifyTree.nameOf(SHOPIFY.extractItemId(category)) : '',
      Type: product.customProductType ?? '',
      Collections: collections.map(({ title }) => title).join(', '),
      Tags: product.tags?.join(', ') ?? '',
      SKU: sku ?? '',
      Barcode: barcode ?? '',
      Weight: weight ? `${weight} ${weightUnit?.toLowerCase()}` : '',
    },
  }
}
