/*
 * Supplies the category fields that a listing is validated against. Fields already at hand are
 * used as they are; otherwise the handler is asked, and `toCategorySpecificsOptionsMap` sorts its
 * answer into required and optional.
 */
import isEmpty from 'es-toolkit/compat/isEmpty'
import { getMarketplaceDeviceUserAgentSync } from '#/marketplaces/connections/userAgent'
import type { MarketplaceHandler } from '#/marketplaces/handler/MarketplaceHandler'
import { isEmptyCustom } from '#/model/emptiness'
import type { Listing } from '#/model/item/Listing'
import {
  type CategorySpecificsOptions,
  type CategorySpecificsV1,
  isRequired,
  NA_SCALE,
} from '#/model/taxonomy/categorySpecifics'
import type { ListingConnection } from './listingRules'

/** A category's fields, split into those that a listing must answer and the others. */
export function toCategorySpecificsOptionsMap(
  specifics: CategorySpecificsV1 | undefined,
  marketplaceID: string,
  transform = (groups: CategorySpecificsOptions) => groups,
): CategorySpecificsOptions {
  const groups: CategorySpecificsOptions = { required: {}, optional: {} }
  for (const [key, specific] of Object.entries(specifics ?? {})) {
    // A field without that scale counts as empty too, so on eBay it gets `showHelper: true`.
    // Elsewhere the flag is false whatever the scales hold.
    const showHelper = marketplaceID === 'ebay' && isEmpty(specific.scales?.[NA_SCALE.id]?.options)
    groups[isRequired(specific) ? 'required' : 'optional'][key] = { ...specific, showHelper }
  }
  return transform(groups)
}

type Args = {
  categorySpecifics?: Partial<CategorySpecificsOptions>
  handler: MarketplaceHandler
  marketplace: ListingConnection
  listing: Listing
}

/** The fields that the screen holds or, where it has none, the marketplace's. Listing goes on without them. */
export async function categorySpecificsFallback({ categorySpecifics, handler, marketplace, listing }: Args) {
  // Without a category there is nothing to ask the marketplace about, so even empty fields go back
  // as they came.
  if (!isEmptyCustom(categorySpecifics) || isEmptyCustom(listing.overrides.categoryV2))
    return categorySpecifics
  try {
    const specifics = await handler.getCategorySpecifics({
      listing,
      useSpecificsFromParent: false,
      cookies: marketplace.cookies ?? '',
      userAgent: getMarketplaceDeviceUserAgentSync(handler.marketplaceID),
    })
    return toCategorySpecificsOptionsMap(specifics, handler.marketplaceID)
  } catch {
    // Reached only when the fields were empty, so the caller gets that same empty value and
    // validates with it.
    return categorySpecifics
  }
}
