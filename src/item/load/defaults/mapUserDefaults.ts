import get from 'es-toolkit/compat/get'
import { mapValues } from 'es-toolkit/object'
import { flattenKeys } from '#/core/forms/flattenKeys'
import { isSet } from '#/model/emptiness'
import { isStoredGroup } from '#/model/item/isFieldGroup'
import { lookUp } from '#/model/lookUp'
import { isRecord } from '#/model/storedValues'

type Defaults = Record<string, unknown>

/** Values with their dotted paths within a listing. Of two for one path, the later one counts. */
export type ListingDefaults = Map<string, unknown>

type Entry = [path: string, value: unknown]

/** A list of records, like Depop's shipping methods, is filled field by field; one of texts is one value. */
const isBranch = (value: unknown, key: string) =>
  Array.isArray(value) ? value.every((entry) => isStoredGroup(key, entry)) : isStoredGroup(key, value)

export const leaves = (defaults: object) =>
  flattenKeys(defaults, isBranch).map((path): Entry => [path, get(defaults, path)])

/** The leaves, with the paths of those that were saved from a whole item made relative to the listing. */
const listingLeaves = (marketplace: string, defaults: Defaults) =>
  leaves(defaults).map(([path, value]): Entry => [path.replace(`listings.${marketplace}.`, ''), value])

const specific = (path: string) => `marketplaceSpecifics.${path}`

/** Where eBay's flat keys belong among its specifics. Offer thresholds are amounts that fit no other item. */
const EBAY_PATHS: Record<string, string[]> = {
  allowBestOffer: [
    'pricingFormatDetails.auction.allowBestOffer',
    'pricingFormatDetails.fixedPrice.allowBestOffer',
  ],
  shippingType: ['shipping.type'],
  shippingHandling: ['shipping.handling'],
  shippingCost: ['shipping.cost'],
  shippingMethod: ['shipping.method'],
  shippingPickupFee: ['shipping.pickupFee'],
  shippingService: ['shippingService'],
  paypalEmail: ['paypalEmail'],
  acceptReturns: ['acceptReturns'],
  shippingPolicyId: ['shippingPolicyId'],
  paymentPolicyId: ['paymentPolicyId'],
  returnsPolicyId: ['returnsPolicyId'],
  conditionDescription: ['conditionDescription'],
  acceptOffersOfAtLeast: [],
  declineOfferLowerThan: [],
}

function mapEbayDefaults(defaults: Defaults): Entry[] {
  return listingLeaves('ebay', defaults).flatMap(([path, value]) =>
    (lookUp(EBAY_PATHS, path)?.map(specific) ?? [path]).map((target): Entry => [target, value]),
  )
}

/** A shipping region is one value, its amount and its switch together. The domestic one is never applied. */
function mapGrailedDefaults({ shipping, ...rest }: Defaults): Entry[] {
  const regions = Object.entries(isRecord(shipping) ? shipping : {})
    .filter(([region]) => region !== 'us')
    .map(([region, value]): Entry => [`shipping.${region}`, value])
  return [...listingLeaves('grailed', rest), ...regions].map(([path, value]) => [
    path.startsWith('shipping') ? specific(path) : path,
    value,
  ])
}

function mapDepopDefaults({ shippingMethods, ...rest }: Defaults): Entry[] {
  const { payer, parcelSizeId } = isRecord(shippingMethods) ? shippingMethods : ({} as Defaults)
  const firstMethod = { marketplaceSpecifics: { shippingMethods: [{ payer, parcelSizeId }] } }
  return [...listingLeaves('depop', rest), ...leaves(firstMethod)]
}

function mapMercariDefaults(defaults: Defaults): Entry[] {
  const shipping = {
    freeShippingLabelId: defaults.freeShippingLabelId,
    deliveryMethod: get(defaults, specific('shipping.deliveryMethod')),
    location: get(defaults, specific('shipping.location')),
    payerId: defaults.payerId,
  }
  return leaves({ marketplaceSpecifics: { shipping } })
}

function mapShopifyDefaults(defaults: Defaults): Entry[] {
  return [
    [specific('location.id'), defaults.location],
    [specific('chargeTaxes'), get(defaults, specific('chargeTaxes')) || undefined],
  ]
}

const mapEtsyDefaults = (defaults: Defaults) =>
  listingLeaves('etsy', defaults).map(
    ([path, value]): Entry => [path.includes('.') ? path : specific(path), value],
  )

const mapPoshmarkDefaults = (defaults: Defaults) =>
  listingLeaves('poshmark', defaults).filter(([path]) => !path.includes('categorySpecifics'))

const mapKidizenDefaults = (defaults: Defaults) => listingLeaves('kidizen', defaults)

const MAPPERS: Record<string, (defaults: Defaults) => Entry[]> = {
  ebay: mapEbayDefaults,
  grailed: mapGrailedDefaults,
  depop: mapDepopDefaults,
  mercari: mapMercariDefaults,
  shopify: mapShopifyDefaults,
  etsy: mapEtsyDefaults,
  poshmark: mapPoshmarkDefaults,
  kidizen: mapKidizenDefaults,
}

/** The profile keeps each marketplace's defaults in a shape of its own. Without a mapper, keys name fields. */
export function mapUserDefaults(marketplaceDefaults: Defaults): Record<string, ListingDefaults> {
  return mapValues(marketplaceDefaults, (defaults, marketplace) => {
    const toEntries = lookUp(MAPPERS, marketplace) ?? Object.entries
    const entries: Entry[] = isRecord(defaults) ? toEntries(defaults) : []
    return new Map(entries.filter(([path, value]) => path && isSet(value)))
  })
}
