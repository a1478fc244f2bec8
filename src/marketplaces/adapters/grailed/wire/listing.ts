/*
 * Translates an item into the body of a Grailed listing and reads the answer to its creation.
 * toListItem combines values from listingGrailedOverride with Grailed's own specifics and the
 * answers given for the category, and small helpers shape the parts that differ from the stored
 * form. The two readers at the end tell a created listing from an answer that names none.
 */
import { mapValues } from 'es-toolkit'
import get from 'es-toolkit/compat/get'
import { object, string } from 'yup'
import { normalizeTags } from '#/core/forms/tags'
import { toNumber } from '#/core/numbers/toNumber'
import { asText } from '#/core/text/asText'
import type { ListResult } from '#/marketplaces/handler/MarketplaceHandler'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { categoryAnswer } from '#/marketplaces/shared/categoryAnswers'
import { inMarketplaceCodes } from '#/marketplaces/shared/inMarketplaceCodes'
import type { Item } from '#/model/item/Item'
import type { Listing, ListingOverrides } from '#/model/item/Listing'
import type { GrailedSpecifics } from '#/model/item/MarketplaceSpecifics'
import { GRAILED, SHIPPING_METHOD_CHOICES } from '#/model/marketplaces/constants/grailed'
import { tagsByMarketplace } from '#/model/marketplaces/tagsByMarketplace'
import { roundPrice } from '#/model/roundPrice'
import { listingGrailedOverride } from '#/model/selectors/marketplaceListings'
import { isRecord } from '#/model/storedValues'
import { getMeasurements } from './measurements'
import type { PhotoRecord } from './photos'

export function toListItem(item: Item, photos: PhotoRecord[]) {
  const listing = item.listings.grailed
  const { marketplaceSpecifics: specifics } = listing
  const values = listingGrailedOverride(item)
  // An empty category counts as none, so the fields derived from it fall away together.
  const category = values.categoryV2 || undefined
  const size = asText(categoryAnswer(listing, category?.id, 'size'))
  // Womenswear sends its size as exact_size with size null, for example null and "M"; other
  // categories send size alone and have no exact_size key.
  const isWomenswear = category?.path?.includes('womenswear')

  return {
    buynow: true,
    category_path: category?.id,
    condition: inMarketplaceCodes('grailed', values).condition,
    currency: specifics.currency,
    description: values.description,
    designers: getBrands(values),
    makeoffer: specifics.makeoffer,
    photos,
    price: roundPrice(values.price),
    shipping: parseShippings(specifics),
    size: isWomenswear ? null : size,
    hidden_from_algolia: false,
    similar_listing_id: null,
    product_id: null,
    paypal_id: '',
    traits: getTraits(listing, category?.id),
    // The value stays in the form when smart pricing is switched off.
    minimum_price: specifics.smart_price ? specifics.minimum_price : '',
    title: values.title,
    hashtags: getTagWords(specifics),
    measurements: getMeasurements(specifics, category?.path),
    return_address_id: toNumber(specifics.shippingForm?.address || 0) ?? null,
    shipping_label: getShippingLabel(specifics),
    ...(isWomenswear && { exact_size: size }),
  }
}

/** A general brand that Grailed does not know is copied as a blank entry. */
function getBrands({ brands, brand }: ListingOverrides) {
  // Blank entries are dropped, so ['', '12'] becomes ['12']. The single brand is used only when
  // nothing remains: [] with brand '7' gives ['7'].
  const chosen = (brands ?? []).filter((id) => asText(id).trim())
  return (chosen.length === 0 && brand ? [brand] : chosen).map((id) => ({ id, name: '' }))
}

/**
 * Amounts are sent as text, and a listing without shipping choices gives an empty object.
 */
const parseShippings = ({ shipping }: GrailedSpecifics) =>
  mapValues(shipping ?? {}, ({ enabled, amount }) => ({ enabled, amount: asText(amount) }))

/**
 * The colour comes from the listing's own overrides, after translation to Grailed's code: t_Blue
 * becomes Blue. The external_id trait is added only when the category has such an answer.
 */
function getTraits(listing: Listing, categoryId?: string) {
  const externalId = asText(categoryAnswer(listing, categoryId, 'external_id'))
  return [
    { name: 'color', value: inMarketplaceCodes('grailed', listing.overrides).primaryColor },
    ...(externalId ? [{ name: 'external_id', value: externalId }] : []),
  ]
}

function getTagWords({ hashtags }: GrailedSpecifics) {
  // Tags are split into words before tagsByMarketplace sees them, so its limit counts words: one
  // tag of eleven words yields ten hashtags, and 'red  coat' with 'coat' yields red and coat.
  const words = normalizeTags(hashtags).flatMap((tag) => tag.split(/\s+/))
  return tagsByMarketplace('grailed', words)
}

/**
 * A label and its signature option stay in the form after the seller switches to own shipping, so
 * they are sent only while the Grailed label is the chosen method.
 */
function getShippingLabel({ shippingForm }: GrailedSpecifics) {
  const { method, label, signatureConfirmation, freeShipping } = shippingForm ?? {}
  return {
    ...(method === SHIPPING_METHOD_CHOICES.grailed_label.value && {
      label_type: label,
      signature_confirmation_type: signatureConfirmation ? 'standard' : undefined,
    }),
    free_shipping: freeShipping,
  }
}

const createdAnswer = object({ data: object({ id: string().required(), pretty_path: string().required() }) })

/**
 * Both the identifier and the path are required; if either is missing the result is undefined, and
 * the caller must decide what the answer means.
 */
export function readCreatedListing(body: unknown): ListResult | undefined {
  const data = readAnswer(createdAnswer, body)?.data
  return data && { listedID: data.id, listingURL: GRAILED.baseUrl + data.pretty_path }
}

/** An answer that has an identifier, whatever else it lacks, may well stand for a live listing. */
export const namesNoListing = (body: unknown) => isRecord(body) && !get(body, 'data.id')

export const DELETION_BODY = { notes: '', reason: 'do_not_want_to_sell_it_anymore' }
