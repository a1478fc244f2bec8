import { capitalize, flattenObject, words } from 'es-toolkit'
import { getImageURLToList } from '#/model/images/imageURLs'
import type { StoredItem } from '#/model/item/Item'
import { MAX_NUMBER_OF_IMAGES } from '#/model/marketplaces/limits'
import {
  itemGeneralDetails,
  itemListings,
  listingOverridesWithDefaults,
} from '#/model/selectors/listingSources'
import type { ListingContent } from '../sites/frame/SiteListings'
import { SITES } from '../sites/sites'
import type { WebAppMarketplace } from '../webApp/connectMarketplace'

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
  { currency, useMarketplaceImages }: { currency: string; useMarketplaceImages: boolean },
): ListingContent {
  const listing = itemListings(item)[marketplace]
  const general = itemGeneralDetails(item)
  const values = listingOverridesWithDefaults(listing, general)
  const {
    brand,
    condition,
    quantity,
    sku,
    tags,
    primaryColor,
    secondaryColor,
    weight,
    dimensions,
    categoryV2,
  } = values
  const own = SITES[marketplace].termsOf(itemListings(item))
  const price = Number(own.price || values.price)
  const offered = (useMarketplaceImages && values.images?.length ? values.images : general.images) ?? []
  const images = offered.slice(0, MAX_NUMBER_OF_IMAGES[marketplace])

  // The item also keeps the answers for categories that were chosen earlier.
  const prefix = `${categoryV2?.id}_`
  const answers = Object.entries(flattenObject(listing?.categorySpecifics ?? {}))
    .filter(([key]) => key.startsWith(prefix))
    .map(([key, value]) => [key.slice(prefix.length), value])

  return {
    title: values.title ?? '',
    description: values.description,
    price: price > 0 ? `${currency}${price.toFixed(2)}` : '',
    photos: images.map((image) => getImageURLToList(image)).filter(Boolean),
    details: {
      ...rowsOf({
        category: categoryV2?.displayPath?.join(' > '),
        brand,
        condition,
        primaryColor,
        secondaryColor,
        sku,
        tags,
      }),
      ...rowsOf(Object.fromEntries(answers)),
      ...rowsOf(own.terms ?? {}),
      ...rowsOf({ weight, dimensions, quantity }),
    },
  }
}
