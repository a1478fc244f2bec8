/*
 * Holds the rules that several marketplaces share, most of them bundled in `commonOverrides` for
 * the rule sets to spread into their own. Photos have two schemas, one for the marketplace's own
 * photos and one for the general ones. The same context switch drives both in opposite directions,
 * so exactly one of them counts photos at a time.
 */
import { fieldOf } from '#/core/errors/clientErrors'
import { stringSchema } from '#/core/forms/schemas'
import { toNumber } from '#/core/numbers/toNumber'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { tagsByMarketplace } from '#/model/marketplaces/tagsByMarketplace'
import { multiQuantityMessages } from './multiQuantityMessages'
import { fewestPhotos, getMinImageErrorMessage } from './photoMessages'
import { always, anything, fromContext, ifGiven, isUnanswered, list, required, text } from './vocabulary'

/**
 * The category is an object, so it counts as answered by its id and not by its mere presence.
 */
export const categoryV2Schema = anything
  .label('Category')
  .test(always('Category is a required field', (category) => !isUnanswered(fieldOf(category, 'id'))))

/**
 * Text that is no number becomes NaN, which fails the comparison just as 0 does.
 */
export const quantitySchema = required(text('Quantity')).test(
  always(multiQuantityMessages.minimumRequired, (quantity) => Number(quantity) >= 1),
)

export const greaterThanZeroMessage = ({ label }: { label: string }) => `${label} must be greater than 0`

export const numGreaterThanZeroSchema = stringSchema.test(
  ifGiven(greaterThanZeroMessage, (value) => toNumber(value, 0) > 0),
)

/**
 * A missing list counts as no photos. Message and test take the minimum from the same lookup, so
 * they cannot disagree.
 */
const enoughPhotosFor = (marketplaceID: string) =>
  list('Photos').test(
    always(
      getMinImageErrorMessage(marketplaceID),
      (photos = []) => photos.length >= fewestPhotos(marketplaceID),
    ),
  )

/**
 * Accepts anything while the general photos are in use. A listing that names no marketplace is
 * held to the general minimum.
 */
export const photosByMarketplaceSchema = fromContext(({ photosByMarketplace, listing }) =>
  photosByMarketplace ? enoughPhotosFor(listing?.marketplaceID ?? 'general') : anything,
)

export const generalPhotosSchema = fromContext(({ photosByMarketplace }) =>
  photosByMarketplace ? anything : enoughPhotosFor('general'),
)

/** What every marketplace but Sellwild asks of a listing's overrides. */
export const commonOverrides = {
  images: photosByMarketplaceSchema,
  categoryV2: categoryV2Schema,
  quantity: quantitySchema,
}

/** A check of the tags that the marketplace will get. Those beyond its limit may hold anything. */
export const everyTag = (marketplaceID: Marketplace, message: string, passes: (tag: string) => boolean) =>
  always<unknown>(message, (tags) => tagsByMarketplace(marketplaceID, tags).every(passes))
