/*
 * Builds the variables for creating a Facebook listing from an item, its photo identifiers and the
 * seller's account. The overridden listing supplies the texts, tags, category and price, while the
 * Facebook specifics supply location, visibility, offers and shipping. Attributes are awaited
 * first, then the shipping fields, and a failure of either ends the work before anything is
 * assembled.
 */
import { pick } from 'es-toolkit'
import type { Item } from '#/model/item/Item'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'
import type { FacebookSpecifics } from '#/model/item/MarketplaceSpecifics'
import { tagsByMarketplace } from '#/model/marketplaces/tagsByMarketplace'
import { roundPrice } from '#/model/roundPrice'
import { listingMarketplaceSpecifics } from '#/model/selectors/listingSources'
import { listingFacebook, listingFacebookOverride } from '#/model/selectors/marketplaceListings'
import { categoryFormat } from './categories'
import { FacebookPricingError } from './errors'
import type { FacebookOperationContext } from './FacebookOperationContext'
import { getAttributeData } from './getAttributeData'
import type { FacebookExtras } from './getUser'
import { getShippingFields } from './shipping'

type Args = {
  tralixItem: Item
  photoIds: string[]
  marketplaceUser: MarketplaceAccount
  /**
   * Supplies the marketplace identifier for the audience and the currency of the price.
   */
  marketplaceExtras: FacebookExtras
}

/**
 * Picked for the log only. The package weight is missing because it is spread into the same log
 * entry by itself.
 */
const SHIPPING_SETTINGS = [
  'deliveryMethod',
  'freeShipping',
  'shippingOption',
  'shippingRate',
  'carrier',
  'packageWeightLabel',
] as const

/** The variables of the request that creates the listing. */
export async function toListItem(
  context: FacebookOperationContext,
  { tralixItem: item, photoIds, marketplaceUser, marketplaceExtras }: Args,
) {
  const merged = listingFacebookOverride(item)
  const specifics = listingMarketplaceSpecifics<'facebook'>(listingFacebook(item))
  // Stops before the attributes and the shipping are asked for. A numeric price of 0 is refused
  // like an absent one.
  if (!merged.categoryV2?.id || !merged.price) throw new Error('Category is required to be able to list')

  const attributeData = await getAttributeData(context, { item })
  // The stored identifier, not that of the category which was found by name for its attributes.
  const categoryId = categoryFormat.toMarketplaceFormat(merged.categoryV2.id)
  const price = roundPrice(merged.price)
  // Logged ahead of the shipping step, so the settings are on record even if that step throws.
  context.logger.info('To Facebook item: Shipping params', {
    ...pick(specifics, SHIPPING_SETTINGS),
    ...specifics.packageWeight,
  })
  // Shipping is worked out with the same category identifier and rounded price that the listing
  // itself carries, so a carrier's quote belongs to the item as it is listed.
  const shippingFields = await getShippingFields(context, { shipping: specifics, categoryId, price })

  const common = {
    title: merged.title ?? '',
    description: { text: merged.description ?? '' },
    category_id: categoryId,
    source_type: 'marketplace_tralix',
    surface: 'composer',
    latitude: specifics.location?._geoloc?.lat,
    longitude: specifics.location?._geoloc?.lng,
    sku: merged.sku ?? '',
    attribute_data_json: JSON.stringify(attributeData),
    photo_ids: photoIds,
    product_hashtag_names: tagsByMarketplace('facebook', merged.tags),
    hidden_from_friends_visibility: specifics.hideFromFriends ? 'HIDDEN_FROM_FRIENDS' : 'VISIBLE_TO_EVERYONE',
    is_personalization_required: false,
    variants: [],
    video_ids: [],
    xpost_target_ids: [],
    suggested_hashtag_names: [],
    is_preview: false,
    draft_type: null,
    cost_per_additional_item: null,
    quantity: 1,
    ...getPricingFields(price, specifics, marketplaceExtras),
    ...shippingFields,
  }
  // The outer input key belongs to the variables: createStoryMutation passes its facebookItem on
  // as it is, without wrapping it.
  const facebookItem = {
    input: {
      client_mutation_id: '1',
      actor_id: marketplaceUser.id,
      audience: { marketplace: { marketplace_id: marketplaceExtras.fbMarketplaceID } },
      data: { common },
    },
  }
  context.logger.debug('To Facebook item result', { facebookItem })
  return facebookItem
}

/**
 * The minimum is sent as a text. Offers allowed with a minimumPrice of 20 give '20', and offers
 * not allowed give 'null'. Offers allowed without a minimum give 'null' for local_only, but an
 * error for other delivery methods.
 */
function getPricingFields(
  price: string,
  { allowOffers, minimumPrice, deliveryMethod }: FacebookSpecifics,
  { currency }: FacebookExtras,
) {
  // Nobody is asked for a minimum where nothing is shipped.
  const hasMinimum = allowOffers && (minimumPrice || deliveryMethod !== 'local_only')
  // Without one, Facebook's own page sends the word.
  const minimum = hasMinimum ? String(minimumPrice) : 'null'
  // Catches a missing minimum on a shipped item as well as a malformed one: String(undefined) is
  // 'undefined', which Number turns into NaN.
  if (hasMinimum && Number.isNaN(Number(minimum))) throw new FacebookPricingError()
  return { item_price: { currency, price }, min_acceptable_checkout_offer_price: minimum }
}
