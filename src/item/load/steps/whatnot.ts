/*
 * Moves a Whatnot listing's older fields to their present places, changing the item in place.
 * Pricing and weight are recognised by the mere presence of old keys, through checks that
 * outdatedListings uses as well. Each patch therefore deletes those keys when done, and a second
 * run finds nothing to do.
 */
import get from 'es-toolkit/compat/get'
import unset from 'es-toolkit/compat/unset'
import { Logger } from '#/core/context/Logger'
import { toNumber } from '#/core/numbers/toNumber'
import { isWhatnotSupportedCountryCode } from '#/marketplaces/countries/countryTables'
import { isBlank } from '#/model/emptiness'
import type { StoredItem } from '#/model/item/Item'
import type { WhatnotSpecifics } from '#/model/item/MarketplaceSpecifics'
import { lookUp } from '#/model/lookUp'
import { toTralixWeightByCountry } from '#/model/shipping/weightConversions'
import { categorySpecificKey } from '#/model/taxonomy/categorySpecifics'
import { listingOf } from '../draft'
import type { ItemServiceContext } from '../ItemServiceContext'

type OldSpecifics = WhatnotSpecifics & { salesFormat?: string; weight?: number | string; weightUnit?: string }

export const hasOldPricing = (specifics: object) => 'salesFormat' in specifics

export const hasOldWeight = (specifics: object) => 'weight' in specifics && 'weightUnit' in specifics

/** An old auction has no end time, so every old listing becomes a buy-it-now one. */
export function patchWhatnotPricing(item: StoredItem) {
  const { overrides, marketplaceSpecifics } = listingOf(item, 'whatnot')
  const specifics: OldSpecifics = marketplaceSpecifics
  if (!hasOldPricing(specifics)) return

  Logger().extend('patchWhatnotPricing').debug('Whatnot contains old pricing format')
  // A price of '20' in the overrides becomes the buy-it-now price and is then emptied there, so it
  // is held once. The auction part is only a filler. This must come before the price is cleared.
  specifics.pricing = {
    format: 'buyItNow',
    details: { buyItNow: { price: overrides.price ?? '' }, auction: { startingPrice: '0', endTime: 0 } },
  }
  overrides.price = ''
  delete specifics.salesFormat
}

/** One number with its unit becomes the two-part weight of the seller's country. */
export function patchWhatnotWeightUnit(item: StoredItem, { user }: ItemServiceContext) {
  const { overrides, marketplaceSpecifics } = listingOf(item, 'whatnot')
  const specifics: OldSpecifics = marketplaceSpecifics
  if (!hasOldWeight(specifics)) return

  const country = user.getCountryCode()
  const weight = toNumber(specifics.weight)
  // An unsupported country or an unknown unit leaves no converter, and the weight is then not
  // converted.
  const conversions = isWhatnotSupportedCountryCode(country) && lookUp(toTralixWeightByCountry, country)
  const convert = conversions && lookUp(conversions, specifics.weightUnit)
  // A weight that is zero or unreadable is skipped too, which keeps a weight already in the
  // overrides.
  if (weight && convert) overrides.weight = convert(weight)

  // Applies only if there is still no weight. The old number is deleted below even when it
  // couldn't be converted.
  overrides.weight ||= { pounds: '', ounces: '0' }
  delete specifics.weight
  delete specifics.weightUnit
}

/** The condition was once a field of the category. */
export function patchWhatnotCondition(item: StoredItem) {
  const { overrides, categorySpecifics } = listingOf(item, 'whatnot')
  const key = categorySpecificKey(overrides.categoryV2?.id ?? '', 'condition')
  const condition = get(categorySpecifics, key)
  // A condition already in the overrides wins, and the category's value then stays where it is.
  if (isBlank(condition) || !isBlank(overrides.condition)) return

  overrides.condition = String(condition)
  unset(categorySpecifics, key)
}
