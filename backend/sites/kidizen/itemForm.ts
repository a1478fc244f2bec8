/*
 * Reads Kidizen's flat form for a new item, checks it and describes the listing. Field names carry
 * the nesting in brackets, and fieldsBelow peels off one level at a time. The photos are received
 * elsewhere beforehand and come in as identifiers, so the form's files are not read again here.
 * What is wrong is thrown as a ValidationError.
 */
import { capitalize } from 'es-toolkit'
import { array, type InferType, number, object, string, ValidationError } from 'yup'
import { KIDIZEN, MAX_TITLE_LENGTH } from '#/model/marketplaces/constants/kidizen'
import { kidizenConditions } from '#/model/taxonomy/conditions/kidizen'
import { brandByNumber, findBrand } from '../../catalogue/brands'
import { formatDollars } from '../frame/formatDollars'
import { type ListingContent, photoPath } from '../frame/SiteListings'
import { GENDERS, sizesIn } from './kidizenFields'
import { kidizenTree } from './kidizenTree'

type Form = Record<string, unknown>

/**
 * A ticked box arrives as "1" and an empty one as "0"; leaving the field out is an error.
 */
const tick = string().oneOf(['0', '1']).required()

/**
 * Form values are strings, which yup converts: a weight of "12" becomes 12. The size and the
 * photos are not plain fields of the form and are added by describeItem.
 */
const itemSchema = object({
  title: string().required().max(MAX_TITLE_LENGTH).label('Title'),
  description: string(),
  category_id: string().required().label('Category'),
  subcategory_id: string().required().label('Subcategory'),
  gender: string().oneOf(GENDERS).required().label('Gender'),
  brand_id: string().default(''),
  size: string().required().label('Size'),
  condition: string()
    .oneOf(kidizenConditions.map(({ marketplaceId }) => marketplaceId))
    .required()
    .label('Condition'),
  estimated_weight_oz: number().integer().min(0).required().label('Weight'),
  list_price: number().min(1).required().label('Price'),
  can_be_purchased_alone: tick,
  excluded_from_discount: tick,
  photos: array(string().required()).min(1).max(KIDIZEN.imageLimit).required().label('Photos'),
})

/** The fields one level below a name: those of "item" are `item[title]` and so on. */
function fieldsBelow(form: Form, name: string): Form {
  // Below "item", `item[title]` becomes `title`. Only the first closing bracket goes, so
  // `item[variants][4T]` becomes `variants[4T]`, and below `item[variants]` it becomes `4T`.
  return Object.fromEntries(
    Object.entries(form).flatMap(([key, value]) =>
      key.startsWith(`${name}[`) ? [[key.slice(name.length + 1).replace(']', ''), value]] : [],
    ),
  )
}

export const filesOf = (form: Form) => Object.values(fieldsBelow(form, 'item[images_attributes]'))

/** Throws a `ValidationError` with all that is wrong. `photos` are the identifiers of the form's files. */
export function describeItem(form: Form, photos: string[]): ListingContent {
  // The size is the name of the first variant field, not its value. Without a variant it is
  // undefined, and the schema reports it as required.
  const [size] = Object.keys(fieldsBelow(form, 'item[variants]'))
  // Size and photos are spread last, so form fields of the same name cannot replace them. All
  // faults are collected, as the error page lists each.
  const item = itemSchema.validateSync({ ...fieldsBelow(form, 'item'), size, photos }, { abortEarly: false })
  const categoryId = `${item.category_id}&${item.subcategory_id}`
  // This needs a valid category and size, so it is reported only once the schema has passed.
  if (!sizesIn(categoryId).includes(item.size))
    throw new ValidationError('Size is not offered in this category')

  return {
    title: item.title,
    description: item.description,
    price: formatDollars(item.list_price),
    size: item.size,
    photos: photos.map(photoPath),
    details: {
      Category: kidizenTree.nameOf(categoryId),
      ...describeDetails(item),
      'Returns to': Object.values(fieldsBelow(form, 'item[return_address]')).join(', '),
    },
  }
}

/**
 * The first tick reads in reverse: "0" for sold alone means the item goes only in a bundle. A
 * brand that is not found is shown as an empty string.
 */
const describeDetails = (item: InferType<typeof itemSchema>) => ({
  Brand: findBrand(brandByNumber, item.brand_id)?.label ?? '',
  Gender: capitalize(item.gender),
  Condition: kidizenConditions.find(({ marketplaceId }) => marketplaceId === item.condition)?.label ?? '',
  Weight: `${item.estimated_weight_oz} oz`,
  'Bundle only': item.can_be_purchased_alone === '0' ? 'Yes' : '',
  'Shop discount': item.excluded_from_discount === '1' ? 'Excluded' : '',
})
