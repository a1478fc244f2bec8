/*
 * Checks a posted product and turns it into the content of a listing. The schema judges each field
 * by itself; describeProduct then checks what takes several fields or a table, such as the size
 * against the category's chart and the parcel against the carriers. Every refusal is thrown and
 * nothing is stored here, so the caller has nothing to undo.
 */
import { kebabCase, mapKeys, mapValues, startCase, sum, upperFirst } from 'es-toolkit'
import { array, boolean, type InferType, mixed, number, object, string } from 'yup'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { findBrand } from '../../catalogue/brands'
import { formatPrice } from '../frame/formatDollars'
import { type ListingContent, photoPath } from '../frame/SiteListings'
import { carrierWithId } from './carriers'
import { DepopError } from './DepopError'
import { sizeOfVariant } from './depopFields'
import { depopTree } from './depopTree'

export const VARIANT_SET_REFUSED = 'Only one between quantity and variant_set can be defined'

const CONDITIONS = ['brand_new', 'used_like_new', 'used_excellent', 'used_good', 'used_fair']
const HIGHEST_PRICE = 10_000
/**
 * Finds a title at the start of the description: up to 60 characters without a line break, full
 * stop or #, ending before white space, a full stop or the end. A longer line is thus cut between
 * words. "Blue coat. Worn twice" gives "Blue coat", while a description that starts with # gives
 * no match and the product type serves as title.
 */
const HEADLINE = /^[^\n.#]{1,60}(?=[\s.]|$)/

/**
 * An amount is text with at most two decimals: 12, 12. and 12.50 pass, .50 and -1 do not.
 */
const amount = string().matches(/^\d+(\.\d{0,2})?$/)
const words = (most: number) => array(string().required()).max(most)

/** To be read strictly: Depop tells a number from its text. */
export const productSchema = object({
  description: string().required().max(DEPOP.maxDescriptionLength),
  categoryId: number(),
  productType: string().required(),
  group: string().required(),
  isKids: boolean().required(),
  priceAmount: amount.required(),
  priceCurrency: string().oneOf(['USD', 'GBP']).required(),
  condition: string().oneOf(CONDITIONS).required(),
  colour: words(2).nullable().defined(),
  brand: string(),
  pictureIds: array(number().required()).min(1).max(DEPOP.imageLimit).required(),
  address: string().required(),
  countryCode: string().length(2).required(),
  geoLat: number().required(),
  geoLng: number().required(),
  shippingMethods: array(
    object({
      shippingProviderId: string().required(),
      shipFromAddressId: number().required(),
      parcelSizeId: string().required(),
      payer: string().oneOf(['buyer']),
    }),
  ).required(),
  nationalShippingCost: amount,
  internationalShippingCost: amount,
  attributes: mixed<Record<string, string[]>>().required(),
  variants: mixed<Record<string, number>>(),
  variantSetId: number(),
  quantity: number().integer().min(1),
  age: words(1),
  source: words(2),
  style: words(3),
})

type Product = InferType<typeof productSchema>

/** What buyers see of a product. It throws for one that Depop would refuse. */
export function describeProduct(product: Product): ListingContent {
  const { description, priceAmount, priceCurrency, internationalShippingCost: worldwide } = product
  // The limit itself is allowed: 10000 passes and 10000.01 does not.
  if (Number(priceAmount) > HIGHEST_PRICE) {
    throw new DepopError(
      `non_field_errors: The price is too high. The most is ${formatPrice(HIGHEST_PRICE, priceCurrency)}.`,
    )
  }
  // The number cannot be turned back into a path, so the leaves are searched for it. An unknown or
  // missing number leaves category undefined, and the details then show the product type instead.
  const category = depopTree.leaves().find(({ extras }) => extras?.legacyCategoryId === product.categoryId)
  const { size, quantity } = stockOf(product, category?.id)
  const { colour, age, source, style, attributes } = product
  // Turns the names into labels, so colour becomes Colour and body-fit becomes Body Fit.
  // Attributes are spread last and win over a list of the same name. A list that is null or
  // missing is shown as empty text.
  const lists = mapKeys({ colour, age, source, style, ...attributes }, (_, name) => startCase(name))

  return {
    title: HEADLINE.exec(description)?.[0].trim() ?? startCase(product.productType),
    description,
    price: formatPrice(priceAmount, priceCurrency),
    size,
    photos: product.pictureIds.map((id) => photoPath(String(id))),
    details: {
      Quantity: String(quantity),
      Brand: brandOf(product),
      Condition: startCase(product.condition),
      Category: category?.displayPath.join(' > ') ?? product.productType,
      ...mapValues(lists, (values) => values?.map(upperFirst).join(', ') ?? ''),
      Location: product.address,
      Shipping: shippingOf(product),
      'Worldwide shipping': worldwide ? formatPrice(worldwide, priceCurrency) : '',
    },
  }
}

function stockOf({ variantSetId, variants, quantity }: Product, categoryId = '') {
  // Exactly one of the two must be there. The comparisons are equal when both are given and when
  // both are missing, and either case is refused.
  if ((variantSetId === undefined) === (quantity === undefined)) throw new DepopError(VARIANT_SET_REFUSED)
  if (variantSetId && !variants) throw new DepopError('non_field_errors: variant set posted without variants')

  // Only the first variant decides the size.
  const [variant] = Object.keys(variants ?? {})
  const chart = depopTree.kindOf(categoryId)?.sizes
  const size = variant && chart && sizeOfVariant(chart, variant)
  // Also refuses a variant in a category that is unknown or has no size chart, since there is no
  // size to find.
  if (variant && !size) throw new DepopError('non_field_errors: variant not recognized')
  // Without a quantity the counts of the variants are added up, so { '123': 2 } gives 2.
  return { size, quantity: quantity ?? sum(Object.values(variants ?? {})) }
}

function brandOf({ brand }: Product): string {
  if (!brand) return ''
  // The posted brand is text made by kebabCase, which depopSite names as brandValue, so both
  // places must use the same function.
  const found = findBrand(kebabCase, brand)
  if (!found) throw new DepopError('Brand not recognized')
  return found.label
}

/**
 * Only the first shipping method is read, and the seller's own national price counts only when
 * there is none.
 */
function shippingOf({ shippingMethods: [method], nationalShippingCost, priceCurrency }: Product): string {
  if (!method) {
    if (nationalShippingCost === undefined)
      throw new DepopError('A shipping method or a shipping price is required')
    return formatPrice(nationalShippingCost, priceCurrency)
  }
  const carrier = carrierWithId(method.shippingProviderId)
  // An unknown carrier fails here as well, because undefined differs from any currency. The lines
  // below rely on that.
  if (carrier?.currency !== priceCurrency) throw new DepopError('Shipping provider not recognized')
  if (carrier.from.id !== method.shipFromAddressId) throw new DepopError('Address not recognized')
  const size = carrier.sizes.find(({ id }) => id === method.parcelSizeId)
  if (!size) throw new DepopError('Parcel size not recognized')
  // MY_HERMES with address 4402, parcel evri-m and GBP gives Evri, Medium and the formatted price
  // of 3.99.
  return `${carrier.name}, ${size.title}, ${formatPrice(size.cost, priceCurrency)}`
}
