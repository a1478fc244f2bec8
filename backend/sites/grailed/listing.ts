/*
 * Checks a listing sent to Grailed and turns it into the content that its page shows. The schema
 * comes first and settles form and limits; describeListing then takes its result and looks up
 * designers, sizes, measurements and addresses, throwing on the first that does not fit. Nothing
 * is stored here, so a refusal leaves no trace. The details are plain strings, empty where the
 * seller gave no answer.
 */
import { compact } from 'es-toolkit'
import { array, boolean, type InferType, number, object, string } from 'yup'
import { allShippingRegions } from '#/model/initial/shippingCountries'
import { lookUp } from '#/model/lookUp'
import { GRAILED, MAX_TITLE_LENGTH } from '#/model/marketplaces/constants/grailed'
import { measurementsHelper } from '#/model/taxonomy/grailedMeasurements'
import { brandByNumber, findBrand } from '../../catalogue/brands'
import { formatDollars, formatPrice } from '../frame/formatDollars'
import type { SiteAccount } from '../frame/SiteAccounts'
import { type ListingContent, photoPath } from '../frame/SiteListings'
import { invalid } from './GrailedError'
import { grailedTree } from './grailedTree'
import { addressesOf, LABEL_TYPES } from './shippingCalls'

/**
 * The keys are what the app sends and the schema accepts, the values what the page shows. A key
 * added here is accepted at once.
 */
const CONDITIONS = {
  is_new: 'New/Never Worn',
  is_gently_used: 'Gently Used',
  is_used: 'Used',
  is_worn: 'Very Worn',
}

/**
 * Zero, fractions and a missing size of the picture are all refused.
 */
const pixels = number().integer().positive().required()

/**
 * Being strict, the amount must arrive as a string and a number is refused. The undefined default
 * leaves a region that was not sent absent, where yup would otherwise build an object for it.
 */
const region = object({ enabled: boolean(), amount: string().strict() }).default(undefined)

/**
 * Validation also converts, so a price sent as the number 120 becomes "120". The price pattern
 * takes "120" but neither "0120" nor "12.50", while the minimum price may be empty. Traits must be
 * sent even when the list is empty; hashtags and measurements default to empty lists.
 */
export const listingSchema = object({
  title: string().required().max(MAX_TITLE_LENGTH).label('Title'),
  description: string().required().label('Description'),
  category_path: string().required().label('Category'),
  condition: string().oneOf(Object.keys(CONDITIONS)).required().label('Condition'),
  designers: array(object({ id: string().required() }))
    .min(1)
    .max(GRAILED.brandsLimit)
    .required()
    .label('Designers'),
  price: string()
    .required()
    .matches(/^[1-9]\d*$/, 'Price must be a whole number')
    .label('Price'),
  minimum_price: string().matches(/^\d*$/, 'Minimum price must be a whole number'),
  currency: string()
    .matches(/^[A-Z]{3}$/)
    .default('USD')
    .label('Currency'),
  makeoffer: boolean(),
  size: string().nullable(),
  exact_size: string(),
  traits: array(object({ name: string().required(), value: string().required().label('Color') })).required(),
  hashtags: array(string().matches(/^\S+$/).required()).max(GRAILED.tagsLimit).default([]).label('Tags'),
  measurements: array(
    object({ inches: number().positive().required(), measurement_type_id: number().required() }),
  ).default([]),
  photos: array(object({ url: string().required(), width: pixels, height: pixels }))
    .min(1)
    .max(GRAILED.imageLimit)
    .required()
    .label('Photos'),
  return_address_id: number().nullable(),
  shipping: object(Object.fromEntries(allShippingRegions.map(({ value }) => [value, region]))),
  shipping_label: object({
    label_type: string()
      .oneOf(LABEL_TYPES.map(({ label_type }) => label_type))
      .label('Package size'),
    signature_confirmation_type: string().oneOf(['standard']),
    free_shipping: boolean(),
  }),
})

/**
 * The shape after validation, with the defaults filled in.
 */
type Listing = InferType<typeof listingSchema>

/**
 * Undoes the image_url that the presign call builds from the upload address and the key. A url
 * without that prefix comes back unchanged.
 */
export const photoIdOf = (url: string) => url.replace(GRAILED.uploadImgUrl + photoPath(''), '')

/** What the page shows. It refuses what names something that the site or the account does not have. */
export function describeListing(listing: Listing, account: SiteAccount): ListingContent {
  const { category_path, currency, minimum_price } = listing
  return {
    title: listing.title,
    description: listing.description,
    price: formatPrice(listing.price, currency),
    size: sizeOf(listing),
    photos: listing.photos.map(({ url }) => photoPath(photoIdOf(url))),
    details: {
      Designers: listing.designers.map(({ id }) => designerName(id)).join(', '),
      Condition: lookUp(CONDITIONS, listing.condition) ?? '',
      Color: listing.traits.find(({ name }) => name === 'color')?.value ?? '',
      Category: grailedTree.nameOf(category_path),
      Tags: listing.hashtags.join(', '),
      Offers: listing.makeoffer ? 'Accepted' : '',
      'Smart pricing': minimum_price ? `Down to ${formatPrice(minimum_price, currency)}` : '',
      ...describeMeasurements(listing),
      ...describeShipping(listing, account),
    },
  }
}

function sizeOf({ category_path, size, exact_size }: Listing): string {
  // Womenswear gives its size in exact_size, the other categories in size, and the field not in
  // use is ignored.
  const isWomenswear = grailedTree.find(category_path)?.path.includes('womenswear')
  const given = (isWomenswear ? exact_size : size) ?? ''
  // An empty string counts as no size. It passes only where the category has no size chart.
  if (!given && grailedTree.kindOf(category_path)?.sizes) throw invalid('Size is a required field')
  return given
}

function designerName(id: string): string {
  const designer = findBrand(brandByNumber, id)
  // This also covers an unknown id, since a missing designer has an undefined value that differs
  // from the id.
  if (designer?.value !== id) throw invalid('Grailed does not know this designer.')
  return designer.label
}

function describeMeasurements({ category_path, measurements }: Listing): Record<string, string> {
  // The kinds depend on the category, so a measurement type valid for one category can be refused
  // in another.
  const kinds = measurementsHelper(grailedTree.find(category_path)?.path).getOptions()
  const rows = measurements.map(({ inches, measurement_type_id }) => {
    const kind = kinds.find(({ id }) => id === measurement_type_id)
    if (!kind) throw invalid('A measurement does not belong to this category.')
    return [kind.display_name, `${inches} in`]
  })
  // The rows are keyed by name, so of two measurements of one kind the later stays.
  return Object.fromEntries(rows)
}

function describeShipping({ return_address_id, shipping, shipping_label }: Listing, account: SiteAccount) {
  // The addresses are worked out from the account, so a null identifier or one of another account
  // finds nothing and is refused.
  const address = addressesOf(account).find(({ id }) => id === return_address_id)
  if (!address) throw invalid('Please choose one of your addresses to ship from.')
  const hasLabels = address.eligible_for_grailed_label
  const { label_type, signature_confirmation_type, free_shipping } = shipping_label
  // Of the three addresses only Home passes: Studio has labels but is unverified, and Cabin has no
  // labels.
  if (free_shipping && !(hasLabels && address.verification_status === 'is_valid'))
    throw invalid('Free shipping is not available from this address.')

  const prices = allShippingRegions.flatMap(({ value, label }) => {
    // A region that was not sent counts as not enabled.
    const { enabled, amount = '' } = shipping[value] ?? {}
    // An enabled region without an amount is tested as an empty string and fails. "9" and "12.50"
    // pass, ".5" does not.
    if (enabled && !/^\d+(\.\d*)?$/.test(amount)) throw invalid(`Shipping to ${label} needs a price.`)
    return enabled ? `${label} ${formatDollars(amount)}` : []
  })
  // An address with Grailed labels may leave every region without a price; "Ships to" is then
  // empty.
  if (prices.length === 0 && !hasLabels) throw invalid('The listing ships nowhere.')

  // The package size is optional, and compact drops it from the label text when it is undefined.
  const size = LABEL_TYPES.find((each) => each.label_type === label_type)?.display_name
  return {
    'Ships from': `${address.city}, ${address.state}`,
    'Ships to': prices.join(', '),
    'Shipping label': compact([size, signature_confirmation_type && 'signature on delivery']).join(', '),
    'Free shipping': free_shipping ? 'Yes' : '',
  }
}
