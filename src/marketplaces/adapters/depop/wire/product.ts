/*
 * Turns a listing into the body of Depop's product record. toListItemDepop is the entry point: it
 * translates the overrides into Depop's codes, then merges field groups that small helpers build
 * for category, stock, location and shipping. Each helper reads the listing or the facts and
 * shares no state, but two of them throw a TralixError when the category or the location is
 * incomplete, so no partial record comes out. Values that do not apply become undefined, not
 * empty.
 */
import { compact, pickBy } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { toNumber } from '#/core/numbers/toNumber'
import { asText } from '#/core/text/asText'
import { depopCurrencyCodeMap } from '#/marketplaces/countries/countryTables'
import { categoryAnswer, categoryAnswers } from '#/marketplaces/shared/categoryAnswers'
import { inMarketplaceCodes } from '#/marketplaces/shared/inMarketplaceCodes'
import type { Listing } from '#/model/item/Listing'
import type { DepopSpecifics } from '#/model/item/MarketplaceSpecifics'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { tagsByMarketplace } from '#/model/marketplaces/tagsByMarketplace'
import { parseQuantity } from '#/model/selectors/quantities'
import { isOtherShippingMethod } from '#/model/shipping/depopShippingMethods'
import { listOrEmpty } from '#/model/storedValues'
import type { Category } from '#/model/taxonomy/category'

export const PRODUCTS_URL = `${DEPOP.apiUrl}/v2/products/`

/**
 * The keys are also the type of countryCode, which picks the currency as well, so a country added
 * here needs an entry in depopCurrencyCodeMap too.
 */
const DEFAULT_CARRIERS = { us: 'USPS', gb: 'MY_HERMES' }

type DepopListing = Listing<'depop'>

type ProductFacts = {
  countryCode: keyof typeof DEFAULT_CARRIERS
  categoryExtras: Category['extras']
  /** Depop's own value for it. */
  brand?: string
  isMultiQuantity: boolean
}

/** Depop's product record, but for its pictures. A field that is undefined stays off the wire. */
export function toListItemDepop(listing: DepopListing, facts: ProductFacts) {
  const { overrides, marketplaceSpecifics: specifics } = listing
  const { condition, primaryColor, secondaryColor } = inMarketplaceCodes('depop', overrides)
  // With neither colour set this is empty, and the record then carries null for colour, not an
  // empty list.
  const colours = compact([primaryColor, secondaryColor])
  const { age, style, source } = specifics

  return {
    description: getDescription(overrides.description, overrides.tags),
    priceAmount: asText(overrides.price),
    priceCurrency: depopCurrencyCodeMap[facts.countryCode],
    colour: colours.length > 0 ? colours : null,
    condition,
    brand: facts.brand,
    attributes: getAttributes(listing),
    ...categoryFields(facts.categoryExtras),
    ...stockFields(listing, facts),
    ...locationFields(specifics),
    ...shippingFields(specifics, facts),
    ...pickBy({ age, style, source }, (values) => Boolean(values?.length)),
  }
}

function getDescription(description: string | undefined, tags: unknown): string {
  // Spaces and hash signs are stripped inside each tag, so "#new in" becomes "newin" and gets a
  // single hash sign back below. A tag that was nothing but those characters is dropped.
  const words = compact(tagsByMarketplace('depop', tags).map((tag) => tag.replace(/[\s#]/g, '')))
  // The cut comes after the join, so a text that is too long loses hashtags before it loses
  // description.
  return [description ?? '', ...words.map((word) => `#${word}`)]
    .join(' ')
    .slice(0, DEPOP.maxDescriptionLength)
}

function categoryFields({ legacyCategoryId, productType, group, isKids, gender }: Category['extras'] = {}) {
  if (!productType || !group) throw new TralixError(errorMessagesDict.depop.depopItemWithoutCategory)
  return {
    categoryId: legacyCategoryId,
    productType,
    group,
    isKids: Boolean(isKids),
    gender: gender || undefined,
  }
}

function getAttributes(listing: DepopListing): Record<string, unknown[]> {
  // Keeps what follows the last "attribute_" in a field's name: a field ending in "attribute_fit"
  // is sent as "fit". A field whose name or list of values ends up empty is left out.
  const attributes = categoryAnswers(listing, listing.overrides.categoryV2?.id)
    .filter(([field]) => field.includes('attribute'))
    .map(([field, value]) => [field.split('attribute_').at(-1) ?? '', asValues(value)] as const)
  return Object.fromEntries(attributes.filter(([name, values]) => name && values.length > 0))
}

function asValues(value: unknown): unknown[] {
  if (Array.isArray(value)) return value
  // A lone value becomes a list of one text. The number 0 survives as "0", since the conversion
  // comes before compact; an empty text gives an empty list.
  return typeof value === 'string' || typeof value === 'number' ? compact([String(value)]) : []
}

/**
 * Reads leading digits, so "12 cm" gives 12. Zero and anything unreadable both give undefined,
 * which the callers treat as absent.
 */
const wholeNumber = (value: unknown) => Number.parseInt(String(value), 10) || undefined

/** A category with sizes counts its stock by size, and then must not be told a quantity. */
function stockFields(listing: DepopListing, facts: ProductFacts) {
  const { overrides } = listing
  // Without multi-quantity the stock is 1, whatever quantity the listing holds.
  const quantity = facts.isMultiQuantity ? Number(parseQuantity(overrides.quantity)) : 1
  const size = wholeNumber(categoryAnswer(listing, overrides.categoryV2?.id, 'size'))
  const variantSetId = wholeNumber(facts.categoryExtras?.variantSetId)
  // Size 7 with quantity 3 gives variants { 7: 3 }. The plain quantity is withheld as soon as
  // there is a variant set, even if no size was read.
  return {
    variants: size && quantity ? { [size]: quantity } : undefined,
    variantSetId,
    quantity: variantSetId ? undefined : quantity,
  }
}

function locationFields({ location }: DepopSpecifics) {
  if (!location?.address || !location.countryCode)
    throw new TralixError(errorMessagesDict.depop.invalidLocation)
  const { geoLat, geoLng, address, countryCode } = location
  return { geoLat: Number(geoLat), geoLng: Number(geoLng), address, countryCode }
}

function shippingFields(specifics: DepopSpecifics, { countryCode }: ProductFacts) {
  const internationalShippingCost = asText(specifics.internationalShippingCost) || undefined
  // An unset method is judged as "own". The other kind of shipping sends an empty list of methods
  // and states its national cost as text.
  if (isOtherShippingMethod(specifics.shippingMethod || 'own')) {
    const nationalShippingCost = String(toNumber(specifics.nationalShippingCost, 0))
    return { shippingMethods: [], nationalShippingCost, internationalShippingCost }
  }
  // The stored address identifier is kept as it is when it does not convert to a non-zero number.
  // The payer is overwritten only in methods that already have that key.
  const shippingMethods = listOrEmpty(specifics.shippingMethods).map((method) => ({
    ...method,
    shipFromAddressId: toNumber(method.shipFromAddressId) || method.shipFromAddressId,
    shippingProviderId: method.shippingProviderId ?? DEFAULT_CARRIERS[countryCode],
    ...('payer' in method && { payer: 'buyer' }),
  }))
  return { shippingMethods, internationalShippingCost }
}
