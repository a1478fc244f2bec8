/*
 * Reads a page of the seller's listings and builds the body of an offer. The wardrobe reader
 * checks the answer against a schema and maps it to the app's own fields, with fallbacks for what
 * Grailed may leave null.
 */
import { array, boolean, mixed, number, object, string } from 'yup'
import { toNumber } from '#/core/numbers/toNumber'
import { asText } from '#/core/text/asText'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { GRAILED } from '#/model/marketplaces/constants/grailed'

const wardrobeAnswer = object({
  data: array(
    object({
      id: string().required(),
      pretty_path: string().required(),
      price: mixed().nullable(),
      follower_count: number().nullable(),
      cover_photo: object({ url: string().nullable() }).nullable(),
    }),
  ).required(),
  metadata: object({ is_last_page: boolean().nullable() }).nullable(),
})

export function readWardrobe(body: unknown) {
  const wardrobe = readAnswer(wardrobeAnswer, body)
  if (!wardrobe) return undefined
  // A listing needs its identifier and path; a missing follower count becomes 0 and a missing
  // cover photo an empty text.
  const listings = wardrobe.data.map(({ id, pretty_path, price, follower_count, cover_photo }) => ({
    listingId: id,
    listingUrl: GRAILED.baseUrl + pretty_path,
    marketplacePrice: toNumber(price, 0),
    likes: follower_count ?? 0,
    img: cover_photo?.url ?? '',
  }))
  // Without the mark, an empty page must end the paging too.
  return { listings, hasMoreItems: listings.length > 0 && !wardrobe.metadata?.is_last_page }
}

/**
 * The price goes out as text, so 45 becomes "45".
 */
export const offerBody = (price: number, message: unknown) => ({
  offer_price: String(price),
  body: asText(message),
})
