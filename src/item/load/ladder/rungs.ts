/*
 * Lists, as data, what gives an old item a listing for each marketplace. A rung names the general
 * fields to copy into the overrides, those to translate into the marketplace's own codes, and the
 * external keys to fold in. Its finish function then handles what lies beyond the overrides, such
 * as tags among the specifics or identifiers kept as text. These functions change the item in
 * place and count on filled overrides, from which eBay's price is taken.
 */
import { isNumber, toNumber } from '#/core/numbers/toNumber'
import { weightMapper } from '#/model/initial/weightMapper'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { copyData, listingOf, recordAt } from '../draft'
import type { GeneralField, MappedField } from './fillOverrides'

/** What brings one marketplace's listing to the version that introduced it. */
type Rung = {
  /**
   * Not unique: several marketplaces can arrive with the same version, so it does not identify a
   * rung.
   */
  version: number
  marketplace: Marketplace
  /** The keys of `externalListings` under which older items kept the listing; the first one present counts. */
  externalKeys?: string[]
  copied: GeneralField[]
  mapped?: MappedField[]
  /** Further changes, after the overrides are filled. */
  finish?(item: StoredItem): void
}

/**
 * Weight and dimensions are listed part by part, so a length that the overrides set themselves
 * stays while a blank width beside it is filled.
 */
const copyFields: GeneralField[] = [
  'title',
  'description',
  'weight.pounds',
  'weight.ounces',
  'dimensions.length',
  'dimensions.width',
  'dimensions.height',
  'price',
]
const basicFields: GeneralField[] = ['title', 'description', 'price', 'brand']
const shopFields: GeneralField[] = ['title', 'description', 'brand', 'sku', 'tags', 'price', 'cost']

function identifierAsText(listing: StoredListing) {
  // The number 123 becomes '123', and a missing identifier becomes an empty text instead of
  // 'undefined'.
  listing.listedID = String(listing.listedID ?? '')
}

/**
 * A copy, so that a later change to one listing's tags leaves the general ones and those of other
 * listings alone.
 */
const generalTags = (item: StoredItem) => copyData(item.generalDetails?.tags)

/** eBay keeps its price with each pricing format, not among the overrides. */
function normalizeEBay(item: StoredItem) {
  const listing = listingOf(item, 'ebay')
  // Has to be read before the override is deleted below. A price of 25 gives '25'; where toNumber
  // gives null or undefined, the text is empty.
  const price = String(toNumber(listing.overrides.price) ?? '')
  const formats = recordAt(listing.marketplaceSpecifics, 'pricingFormatDetails')
  for (const pricing of [recordAt(formats, 'fixedPrice'), recordAt(formats, 'auction')]) {
    // Each format is judged alone: an auction already at 30 keeps it, while a fixed price without
    // an amount gets the '25' from the overrides.
    if (!isNumber(pricing.buyItNowPrice)) pricing.buyItNowPrice = price
  }
  delete listing.overrides.price
  identifierAsText(listing)
}

function normalizeEtsy(item: StoredItem) {
  const listing = listingOf(item, 'etsy')
  // Replaces tags the listing already has, unlike the copied fields, which give way to a value of
  // the listing's own. The fallback is a text here, but an empty list for Mercari and Grailed.
  listing.marketplaceSpecifics.tags = generalTags(item) ?? ''
  identifierAsText(listing)
}

function normalizeMercari(item: StoredItem) {
  const listing = listingOf(item, 'mercari')
  listing.marketplaceSpecifics.tags = generalTags(item) ?? []
  identifierAsText(listing)
}

function normalizeGrailed(item: StoredItem) {
  const listing = listingOf(item, 'grailed')
  listing.marketplaceSpecifics.hashtags = generalTags(item) ?? []
  identifierAsText(listing)
}

function normalizeShopify(item: StoredItem) {
  const weight = item.generalDetails?.weight
  // Without a general weight, no shipping record is made and an existing one stays as it is.
  if (weight)
    recordAt(listingOf(item, 'shopify').marketplaceSpecifics, 'shipping').weight = weightMapper(weight)
}

function normalizeVestiaire({ saleRecord }: StoredItem) {
  // The sale has to name the same key as the listing, which moves from the old external key to
  // 'vestiaire'. Sales on other marketplaces are left alone.
  if (saleRecord?.marketplace === 'vestiaire-collective') saleRecord.marketplace = 'vestiaire'
}

/**
 * Versions ascend, and the first four rungs share version 1.
 */
export const RUNGS: readonly Rung[] = [
  {
    version: 1,
    marketplace: 'ebay',
    copied: [...copyFields, 'sku', 'brand'],
    mapped: ['condition', 'primaryColor', 'secondaryColor', 'category'],
    finish: normalizeEBay,
  },
  {
    version: 1,
    marketplace: 'etsy',
    copied: copyFields,
    mapped: ['primaryColor', 'secondaryColor', 'category'],
    finish: normalizeEtsy,
  },
  {
    version: 1,
    marketplace: 'poshmark',
    copied: [...copyFields, 'sku', 'brand'],
    mapped: ['condition', 'primaryColor', 'secondaryColor', 'category'],
    finish: (item) => identifierAsText(listingOf(item, 'poshmark')),
  },
  {
    version: 1,
    marketplace: 'mercari',
    copied: [...copyFields, 'brand'],
    mapped: ['condition', 'category', 'primaryColor'],
    finish: normalizeMercari,
  },
  {
    version: 2,
    marketplace: 'grailed',
    copied: basicFields,
    mapped: ['primaryColor', 'condition'],
    finish: normalizeGrailed,
  },
  {
    version: 3,
    marketplace: 'depop',
    copied: ['description', 'price', 'brand', 'tags'],
    mapped: ['category', 'condition'],
    // Depop's tags are copied into the overrides above, so only the identifier is left to do.
    finish: (item) => identifierAsText(listingOf(item, 'depop')),
  },
  { version: 4, marketplace: 'tradesy', copied: basicFields, mapped: ['primaryColor', 'category'] },
  { version: 5, marketplace: 'kidizen', copied: basicFields, mapped: ['category', 'condition'] },
  { version: 6, marketplace: 'facebook', copied: ['title', 'description', 'price', 'tags', 'sku'] },
  {
    version: 7,
    marketplace: 'shopify',
    externalKeys: ['shopify'],
    copied: shopFields,
    finish: normalizeShopify,
  },
  {
    version: 8,
    marketplace: 'vestiaire',
    externalKeys: ['vestiaire-collective', 'vestiaire'],
    copied: shopFields,
    finish: normalizeVestiaire,
  },
  { version: 9, marketplace: 'vinted', externalKeys: ['vinted'], copied: shopFields },
  {
    version: 10,
    marketplace: 'whatnot',
    externalKeys: ['whatnot'],
    copied: ['title', 'description', 'price'],
  },
]
