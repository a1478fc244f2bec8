/*
 * Checks the form of an item sent to Vinted and puts it into words as a listing's content. The
 * schema comes first and tests each value by itself. describeItem then tests what depends on the
 * category and price, looking up identifiers among the options offered there, and throws a
 * validation error for one that does not fit.
 */
import { array, boolean, type InferType, number, object, string } from 'yup'
import { MAX_TITLE_LENGTH, VINTED } from '#/model/marketplaces/constants/vinted'
import { formatPrice } from '../frame/formatDollars'
import { type ListingContent, photoPath } from '../frame/SiteListings'
import { CUSTOM_PACKAGE, packageSizesFor } from './packageSizes'
import { invalid } from './VintedError'
import { brandTitle } from './vintedBrands'
import { vintedFields } from './vintedFields'
import { vintedTree } from './vintedTree'

const NO_BRAND_ID = 1

/**
 * The key must be present, though its value may be null, and strict refuses a number sent as text.
 */
const optionalNumber = number().strict().nullable().defined()
const ids = array(number().strict().required()).required()

/**
 * The ISBN rule takes 10 or 13 characters, the last of which may be an X. Labels become the field
 * names in the messages that reach the caller.
 */
export const itemSchema = object({
  temp_uuid: string().uuid().required(),
  title: string().required().max(MAX_TITLE_LENGTH).label('Title'),
  description: string().required().label('Description'),
  catalog_id: number().strict().required().label('Category'),
  price: number().strict().required().min(1).label('Price'),
  currency: string().required(),
  assigned_photos: array(object({ id: number().required() }))
    .required()
    .min(1)
    .max(VINTED.imageLimit)
    .label('Photos'),
  brand_id: optionalNumber,
  brand: string().nullable(),
  size_id: optionalNumber,
  isbn: string()
    .nullable()
    .matches(/^\d{9}(\d{3})?[\dX]$/, 'ISBN must have 10 or 13 digits'),
  is_unisex: boolean().required(),
  status_id: optionalNumber,
  video_game_rating_id: optionalNumber,
  package_size_id: optionalNumber,
  shipment_prices: object({ domestic: number().min(0).nullable().label('Domestic shipping') }),
  color_ids: ids.max(2).label('Colours'),
  measurement_length: optionalNumber,
  measurement_width: optionalNumber,
  item_attributes: array(object({ code: string().required(), ids })).required(),
})

type VintedItem = InferType<typeof itemSchema>

/** A photo belongs to the listing under whose temporary identifier it was uploaded. */
export const photoKey = (tempUuid: string, id: number) => `${tempUuid}-${id}`

/** Throws for what the item's category does not allow. */
export function describeItem(item: VintedItem): ListingContent {
  const categoryId = String(item.catalog_id)
  // This comes first because the fields and package sizes below are looked up by the same
  // category.
  if (!vintedTree.kindOf(categoryId)) throw invalid('Select a category')
  const { Size, ...answers } = describeAnswers(item)
  return {
    title: item.title,
    description: item.description,
    price: formatPrice(item.price, item.currency),
    size: Size,
    photos: item.assigned_photos.map(({ id }) => photoPath(photoKey(item.temp_uuid, id))),
    details: {
      Category: vintedTree.nameOf(categoryId),
      Brand: describeBrand(item),
      ...answers,
      ISBN: item.isbn ?? '',
      Unisex: item.is_unisex ? 'Yes' : '',
      'Shoulder width': String(item.measurement_width ?? ''),
      Length: String(item.measurement_length ?? ''),
      ...describePackage(item),
    },
  }
}

function describeBrand({ brand, brand_id }: VintedItem): string {
  if (brand_id === NO_BRAND_ID) return 'No brand'
  // A null identifier means that the brand was given as text. With any other, the text is ignored
  // and the title is looked up.
  const title = brand_id === null ? brand : brandTitle(brand_id)
  if (!title) throw invalid('Select a brand')
  return title
}

/** The names of the chosen options, by the names of the category's fields. */
function describeAnswers(item: VintedItem): Record<string, string> {
  // The keys are the identifiers of the category's fields. Material and platform start out empty
  // so that a category which demands them still checks them when the item sends no such attribute.
  // Attributes come last and replace an entry of the same name.
  const chosen: Record<string, (number | null)[]> = {
    size: [item.size_id],
    condition: [item.status_id],
    color: item.color_ids,
    video_game_rating: [item.video_game_rating_id],
    material: [],
    video_game_platform: [],
    ...Object.fromEntries(item.item_attributes.map(({ code, ids }) => [code, ids])),
  }
  // A field of the category that has no entry in chosen is not checked, and an answer to a field
  // that the category lacks is left out.
  const fields = Object.values(vintedFields(String(item.catalog_id))).filter(({ id }) => id in chosen)

  return Object.fromEntries(
    fields.map(({ id, display, options = {}, rules }) => {
      // Nulls are dropped as unanswered, while an identifier that is not among the options becomes
      // undefined and is refused below.
      const names = (chosen[id] ?? [])
        .filter((value) => value !== null)
        .map((value) => Object.values(options).find((option) => option.id === String(value))?.display)
      // With a minimum of 1, a null size leaves no names and is refused. Without a minimum, it
      // gives an empty text.
      if (names.includes(undefined) || names.length < (rules.fieldOptions.minValues ?? 0))
        throw invalid(`Select a ${display.toLowerCase()}`)
      return [display, names.join(', ')]
    }),
  )
}

function describePackage({ catalog_id, price, currency, package_size_id, shipment_prices }: VintedItem) {
  // The choices depend on category and price, so a custom package is not found for an item at 500.
  const size = packageSizesFor(catalog_id, price).find(({ id }) => id === package_size_id)
  if (!size) throw invalid('Select a package size')
  // This compares objects, not identifiers, and works because packageSizesFor hands out the
  // constant itself. A copy would be taken for a standard size.
  if (size !== CUSTOM_PACKAGE) return { 'Package size': size.title, Postage: '' }
  // Null and undefined are both refused, but 0 is a valid price for postage.
  if (shipment_prices.domestic == null) throw invalid('Enter a domestic shipping price')
  return { 'Package size': size.title, Postage: formatPrice(shipment_prices.domestic, currency) }
}
