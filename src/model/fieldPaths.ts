/*
 * Builds the dotted paths as functions that return literal types, so a field name stays visible to
 * the type checker in the finished path. One set of builders is made per marketplace; the last two
 * address parts of the item that belong to no listing.
 */
import { byMarketplace, type Marketplace } from './marketplaces/marketplaces'

/** The builders of the dotted paths under which forms and item updates address one listing's values. */
export function createMarketplacePath<Id extends string>(marketplace: Id) {
  // For the identifier "etsy" and the field "price", `getOverrideName` gives
  // "listings.etsy.overrides.price".
  return {
    getFieldName: <Field extends string>(field: Field) => `listings.${marketplace}.${field}` as const,
    getOverrideName: <Field extends string>(field: Field) =>
      `listings.${marketplace}.overrides.${field}` as const,
    getMarketplaceSpecificName: <Field extends string>(field: Field) =>
      `listings.${marketplace}.marketplaceSpecifics.${field}` as const,
    /** Relative to the listing record. */
    getDefaultSpecificName: <Field extends string>(field: Field) => `marketplaceSpecifics.${field}` as const,
    // Addresses the first entry of a field that holds a list.
    defaultFieldValue: <Field extends string>(field: Field) =>
      `listings.${marketplace}.${field}[0].listingFieldValue` as const,
  }
}

type MarketplacePath<Id extends string = Marketplace> = ReturnType<typeof createMarketplacePath<Id>>

/**
 * The cast ties each key to the builders of its own identifier, so a path cannot be typed as that
 * of another marketplace.
 */
export const marketplacePath = byMarketplace(createMarketplacePath) as {
  readonly [Id in Marketplace]: MarketplacePath<Id>
}

export const generalDetailsPath = <Field extends string>(field: Field) => `generalDetails.${field}` as const

export const importMetaPath = <Field extends string>(field: Field) => `importMeta.${field}` as const
