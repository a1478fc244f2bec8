/*
 * Fills in the listings of a demo item in place, for four marketplaces. Each gets the category and
 * brand of its own catalogue in its `overrides`, then the answers to that category's fields in its
 * `categorySpecifics`. The category has to be found first, because its id selects the size fields
 * and the Mercari fields and is part of the key under which an answer is kept.
 */
import type { Item } from '#/model/item/Item'
import { categorySpecificKey } from '#/model/taxonomy/categorySpecifics'
import { brandValue } from '../catalogue/brands'
import { categoryAt } from '../catalogue/categories'
import { mercariItemFields } from '../catalogue/fields/mercariFields'
import { mapSize } from '../catalogue/mapSize'
import type { DemoRow } from './demoInventory'

const MARKETPLACES = ['ebay', 'etsy', 'mercari', 'poshmark'] as const

/** Gives an item's listings the category, brand, size and required fields of each marketplace's catalogue. */
export function fileInCatalogues(
  listings: Item['listings'],
  { category, brand, size, traits = {} }: DemoRow,
) {
  for (const marketplace of MARKETPLACES) {
    const { overrides, categorySpecifics } = listings[marketplace]
    const categoryV2 = categoryAt(category, marketplace)
    Object.assign(overrides, { categoryV2, brand: brand && brandValue(marketplace, brand) })

    const sizeFields = size ? mapSize(marketplace, categoryV2.id, { size, country: 'US' }) : {}
    // Later entries win where two share a field id, so eBay's `condition` replaces a trait of that
    // name. It is read from `overrides`, which must hold it before this function is called.
    const answers = [
      ...Object.values(sizeFields).filter((answer) => answer !== undefined),
      ...(marketplace === 'ebay' ? Object.entries({ ...traits, condition: overrides.condition }) : []),
      ...(marketplace === 'mercari' ? mercariAnswers(categoryV2.id, traits) : []),
    ]
    for (const [fieldId, value] of answers)
      categorySpecifics[categorySpecificKey(categoryV2.id, fieldId)] = value
  }
}

/**
 * Mercari's answers are pairs of ids, so a trait is matched by the field's name and then by the
 * option's name. A trait that equals no option exactly gives no answer.
 */
const mercariAnswers = (categoryId: string, traits: Record<string, string>) =>
  mercariItemFields(categoryId).flatMap(({ id, name, values }) =>
    values.filter((value) => value.name === traits[name]).map((value) => [id, value.id] as const),
  )
