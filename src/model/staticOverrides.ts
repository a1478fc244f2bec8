/*
 * Builds a table that tells, for each general value of an item, which marketplace fields copy it
 * and how the value is converted on the way. copiesAt expands one field and a list of marketplaces
 * into one entry per marketplace and picks each entry's mapper while the table is built; the
 * mappers themselves run later, with the general value and a reader for other paths. A mapper that
 * uses the reader needs its paths named in dependsOn. Here that concerns quantity, since the
 * number of units on eBay hangs on the pricing format.
 */
import { isPlainObject } from 'es-toolkit'
import { asText } from '#/core/text/asText'
import { marketplacePath } from '#/model/fieldPaths'
import { weightMapper } from '#/model/initial/weightMapper'
import { isAuctionFormat, PRICING_FORMAT_PATH } from '#/model/marketplaces/ebayPricingFormat'
import {
  isMqSupportedMarketplace,
  LISTABLE_MARKETPLACES,
  type Marketplace,
} from '#/model/marketplaces/marketplaces'
import { roundPrice } from '#/model/roundPrice'
import { colorsMapper, conditionMapper, conditionMapperAsString } from '#/model/taxonomy/mappers'

/**
 * The answer is untyped, so a mapper has to test or convert it before use.
 */
export type ReadValue = (path: string) => unknown

/** A marketplace's copy of a general value. */
export interface OverrideCopy {
  marketplace: Marketplace
  path: string
  /** From the general value to the marketplace's. Those of brands and categories answer with a promise. */
  map: (general: unknown, read: ReadValue) => unknown
  /** The paths that `map` reads. */
  dependsOn?: readonly string[]
}

/** The copies of each general value, by its path. */
export type OverrideStaticData = Readonly<Record<string, readonly OverrideCopy[]>>

type Mapper = OverrideCopy['map']

/**
 * Hands on the same object, not a copy, so a list of tags or a record of dimensions must not be
 * changed in place by whoever receives it.
 */
const unchanged: Mapper = (value) => value

/** The copies at one place in the listings of several marketplaces. */
export function copiesAt(
  field: string,
  marketplaces: readonly Marketplace[],
  mapperOf: (marketplace: Marketplace) => Mapper = () => unchanged,
): OverrideCopy[] {
  return marketplaces.map((marketplace) => ({
    marketplace,
    path: marketplacePath[marketplace].getFieldName(field),
    map: mapperOf(marketplace),
  }))
}

/**
 * A marketplace that is added to the row of overrides.price but not to this list receives the
 * price unrounded.
 */
const WHOLE_PRICES: readonly Marketplace[] = ['poshmark', 'grailed', 'facebook', 'vestiaire']

/**
 * Serves the overrides.price row only. The eBay and Whatnot prices elsewhere in the table are
 * copied with the default mapper, unchanged.
 */
const price = (marketplace: Marketplace): Mapper =>
  WHOLE_PRICES.includes(marketplace) ? (value) => roundPrice(asText(value)) : unchanged

const color =
  (marketplace: Marketplace): Mapper =>
  (value) =>
    colorsMapper(marketplace)(asText(value))

/**
 * Vinted takes its condition from conditionMapperAsString, the others from conditionMapper. Both
 * are called with the marketplace first and then with the text, at the moment a value is mapped.
 */
const condition =
  (marketplace: Marketplace): Mapper =>
  (value) =>
    (marketplace === 'vinted' ? conditionMapperAsString : conditionMapper)(marketplace)(asText(value))

/**
 * Reduces the stock to one or none: 5 gives '1', while 0 gives '0', as does a text that is no
 * number, because Number makes it NaN.
 */
const notSupportedMQMapper: Mapper = (value) => (Number(asText(value)) ? '1' : '0')

/** An eBay auction sells one unit, however many are in stock. */
const ebayQuantity: Mapper = (value, read) =>
  isAuctionFormat(read(PRICING_FORMAT_PATH)) ? notSupportedMQMapper(value, read) : value

function quantity(marketplace: Marketplace): Mapper {
  // eBay has to be caught before the general test below, because its answer depends on the pricing
  // format when the value is mapped: with 5 in stock an auction gets '1', and any other format
  // keeps 5.
  if (marketplace === 'ebay') return ebayQuantity
  return isMqSupportedMarketplace(marketplace) ? unchanged : notSupportedMQMapper
}

/**
 * A weight that is null, a text or a list is replaced by an empty record, so weightMapper is
 * handed nothing but plain objects.
 */
const decimalPounds: Mapper = (value) => weightMapper(isPlainObject(value) ? value : {})

/** The copies whose values are known at once. `useOverrideStaticData` adds those that must be looked up. */
// biome-ignore format: a table, one place in a listing to a line
export const staticOverrides = {
  'generalDetails.title':
    copiesAt('overrides.title', ['ebay', 'etsy', 'poshmark', 'mercari', 'grailed', 'shopify', 'kidizen', 'whatnot', 'vinted']),
  'generalDetails.description':
    copiesAt('overrides.description', ['ebay', 'etsy', 'poshmark', 'mercari', 'grailed', 'depop', 'shopify', 'kidizen', 'vestiaire', 'whatnot', 'vinted']),
  'generalDetails.brand':
    copiesAt('overrides.brand', ['ebay', 'poshmark', 'shopify']),
  'generalDetails.condition':
    copiesAt('overrides.condition', ['ebay', 'poshmark', 'mercari', 'grailed', 'depop', 'kidizen', 'vestiaire', 'vinted'], condition),
  'generalDetails.primaryColor':
    copiesAt('overrides.primaryColor', ['ebay', 'etsy', 'poshmark', 'mercari', 'grailed', 'depop', 'vinted'], color),
  'generalDetails.secondaryColor':
    copiesAt('overrides.secondaryColor', ['poshmark', 'depop', 'etsy', 'vinted'], color),
  'generalDetails.sku':
    copiesAt('overrides.sku', ['ebay', 'etsy', 'poshmark', 'mercari', 'shopify', 'whatnot']),
  'generalDetails.tags': [
    ...copiesAt('overrides.tags', ['poshmark', 'depop', 'shopify']),
    ...copiesAt('marketplaceSpecifics.tags', ['etsy', 'mercari']),
    ...copiesAt('marketplaceSpecifics.hashtags', ['grailed']),
  ],
  'generalDetails.zipCode': [
    ...copiesAt('marketplaceSpecifics.shipping.location', ['mercari', 'ebay']),
    ...copiesAt('marketplaceSpecifics.location.zipCode', ['depop']),
  ],
  'generalDetails.notes':
    copiesAt('marketplaceSpecifics.otherInfo', ['poshmark']),
  'generalDetails.cost': [
    ...copiesAt('marketplaceSpecifics.costPriceAmount', ['poshmark']),
    ...copiesAt('overrides.cost', ['shopify']),
  ],
  'generalDetails.price': [
    ...copiesAt('marketplaceSpecifics.pricingFormatDetails.fixedPrice.buyItNowPrice', ['ebay']),
    ...copiesAt('marketplaceSpecifics.pricingFormatDetails.auction.buyItNowPrice', ['ebay']),
    ...copiesAt('overrides.price', ['etsy', 'poshmark', 'mercari', 'grailed', 'depop', 'shopify', 'kidizen', 'facebook', 'vestiaire', 'vinted'], price),
    ...copiesAt('marketplaceSpecifics.pricing.details.buyItNow.price', ['whatnot']),
    ...copiesAt('marketplaceSpecifics.pricing.details.auction.startingPrice', ['whatnot']),
  ],
  'generalDetails.weight': [
    ...copiesAt('overrides.weight', ['ebay', 'etsy', 'mercari', 'kidizen', 'whatnot']),
    ...copiesAt('marketplaceSpecifics.shipping.weight', ['shopify'], () => decimalPounds),
  ],
  'generalDetails.dimensions':
    copiesAt('overrides.dimensions', ['ebay', 'etsy', 'mercari']),
  'generalDetails.quantity':
    copiesAt('overrides.quantity', LISTABLE_MARKETPLACES, quantity).map((copy) => ({ ...copy, dependsOn: [PRICING_FORMAT_PATH] })),
} satisfies OverrideStaticData
