/*
 * Maps each listable marketplace except tradesy to its rule set, so that a caller can pick the
 * schema by marketplace id. The key type is derived from the marketplace union, so a marketplace
 * added there fails to compile here until it gets a schema or is excluded as well.
 */
import type { ISchema } from 'yup'
import type { ListableMarketplace } from '#/model/marketplaces/marketplaces'
import { depopSchema } from './ruleSets/depop'
import { ebaySchema } from './ruleSets/ebay'
import { etsySchema } from './ruleSets/etsy'
import { facebookSchema } from './ruleSets/facebook'
import { grailedSchema } from './ruleSets/grailed'
import { kidizenSchema } from './ruleSets/kidizen'
import { mercariSchema } from './ruleSets/mercari'
import { poshmarkSchema } from './ruleSets/poshmark'
import { sellwildSchema } from './ruleSets/sellwild'
import { shopifySchema } from './ruleSets/shopify'
import { vestiaireSchema } from './ruleSets/vestiaire'
import { vintedSchema } from './ruleSets/vinted'
import { whatnotSchema } from './ruleSets/whatnot'

/**
 * The annotation widens each schema to `ISchema<unknown>`, so callers learn nothing about the
 * shape of the checked value from the type.
 */
export const listingsSchema: Readonly<Record<Exclude<ListableMarketplace, 'tradesy'>, ISchema<unknown>>> = {
  poshmark: poshmarkSchema,
  ebay: ebaySchema,
  mercari: mercariSchema,
  facebook: facebookSchema,
  etsy: etsySchema,
  depop: depopSchema,
  grailed: grailedSchema,
  kidizen: kidizenSchema,
  shopify: shopifySchema,
  vestiaire: vestiaireSchema,
  vinted: vintedSchema,
  whatnot: whatnotSchema,
  sellwild: sellwildSchema,
}
