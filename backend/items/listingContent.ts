import { capitalize, flattenObject, mapValues, words } from 'es-toolkit'
import { getImageURLToList } from '#/model/images/imageURLs'
import type { StoredItem } from '#/model/item/Item'
import type { ListingOverrides } from '#/model/item/Listing'
import { MAX_NUMBER_OF_IMAGES } from '#/model/marketplaces/limits'
import {
  itemGeneralDetails,
  itemListings,
  listingOverridesWithDefaults,
} from '#/model/selectors/listingSources'
import type { CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'
import type { Country } from '../catalogue/Country'
import type { ApiSite } from '../sites/frame/Site'
import type { ListingContent } from '../sites/frame/SiteListings'
import { SITES } from '../sites/sites'
import type { WebAppMarketplace } from '../webApp/connectMarketplace'

/** A British item holds kilograms and grams under the names of pounds and ounces. */
const UNITS = {
  US: { currency: '$', pounds: 'lb', ounces: 'oz', length: 'in' },
  UK: { currency: '£', pounds: 'kg', ounces: 'g', length: 'cm' },
}

function parcelOf({ weight, dimensions }: Pick<ListingOverrides, 'weight' | 'dimensions'>, country: Country) {
  const units = UNITS[country]
  const parts = (['pounds', 'ounces'] as const).filter((part) => Number(weight?.[part]) > 0)
  const sides = [dimensions?.length, dimensions?.width, dimensions?.height].map((side) => Number(side) || 0)
  return {
    weight: parts.map((part) => `${weight?.[part]} ${units[part]}`).join(' '),
    dimensions: sides.some(Boolean) ? `${sides.join(' x ')} ${units.length}` : '',
  }
}

/** The name of a field's option, which may belong to one of its scales. A free text is its own name. */
function optionName(fields: CategorySpecificsV2, fieldId: string, value: unknown): unknown {
  const options = Object.values(fields)
    .filter(({ id, path }) => id === fieldId || path?.[0] === fieldId)
    .flatMap((field) => Object.values(field.options ?? {}))
  return options.find(({ id }) => id === String(value))?.display ?? value
}

/** An answer in words. Its key is a field's identifier, perhaps followed by "_scale" or by a place in a list. */
function namedAnswer(fields: CategorySpecificsV2, key: string, value: unknown): [string, unknown] {
  const [, fieldId = key, suffix = ''] = /^(.*?)(_scale|\.\d+)?$/.exec(key) ?? []
  return [`${fields[fieldId]?.display ?? fieldId}${suffix}`, optionName(fields, fieldId, value)]
}

const BOOLEAN_NAMES = new Map<unknown, string>([
  [true, 'Yes'],
  [false, 'No'],
])

function namedTerms(terms: object, { termNames = {} }: ApiSite) {
  return mapValues(
    flattenObject(terms),
    (code, path) =>
      termNames[path]?.find(({ value }) => value === String(code))?.label ?? BOOLEAN_NAMES.get(code) ?? code,
  )
}

/** Every value that was entered, under its path in words: "shipping.handling" is "Shipping handling". */
function rowsOf(record: object): Record<string, string> {
  const rows: Record<string, string> = {}
  for (const [path, value] of Object.entries(flattenObject(record))) {
    if (value === '' || value === null || value === undefined || typeof value === 'object') continue
    const label = capitalize(words(path.replace(/\.\d+$/, '')).join(' '))
    rows[label] = rows[label] ? `${rows[label]}, ${value}` : String(value)
  }
  return rows
}

/** What the marketplace is given of an item: its own values, and the general ones where it has none. */
export function listingContent(
  item: StoredItem,
  marketplace: WebAppMarketplace,
  { country, useMarketplaceImages }: { country: Country; useMarketplaceImages: boolean },
): ListingContent {
  const listing = itemListings(item)[marketplace]
  const general = itemGeneralDetails(item)
  const values = listingOverridesWithDefaults(listing, general)
  const { brand, condition, quantity, sku, tags, primaryColor, secondaryColor, categoryV2 } = values
  const site = SITES[marketplace]
  const fields = site.catalogue.fields(categoryV2?.id ?? '', { country })
  const colorName = (color?: string) => site.colors?.find(({ value }) => value === color)?.label ?? color
  const own = site.termsOf(itemListings(item))
  const price = Number(own.price || values.price)
  const offered = (useMarketplaceImages && values.images?.length ? values.images : general.images) ?? []
  const images = offered.slice(0, MAX_NUMBER_OF_IMAGES[marketplace])

  // The item also keeps the answers for categories that were chosen earlier.
  const prefix = `${categoryV2?.id}_`
  const answers = Object.entries(flattenObject(listing?.categorySpecifics ?? {}))
    .filter(([key]) => key.startsWith(prefix))
    .map(([key, value]) => namedAnswer(fields, key.slice(prefix.length), value))

  return {
    title: values.title ?? '',
    description: values.description,
    price: price > 0 ? `${UNITS[country].currency}${price.toFixed(2)}` : '',
    photos: images.map((image) => getImageURLToList(image)).filter(Boolean),
    details: {
      ...rowsOf({
        category: categoryV2?.displayPath?.join(' > '),
        brand,
        // A marketplace that asks for no condition gets none.
        condition:
          (fields.condition || listing?.overrides?.condition) &&
          optionName(fields, 'condition', site.conditionFor?.(condition ?? '') ?? condition),
        primaryColor: colorName(primaryColor),
        secondaryColor: colorName(secondaryColor),
        sku,
        tags,
      }),
      ...rowsOf(Object.fromEntries(answers)),
      ...rowsOf(namedTerms(own.terms ?? {}, site)),
      ...rowsOf({ ...parcelOf(values, country), quantity }),
    },
  }
}
