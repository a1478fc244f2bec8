/*
 * Reads Depop's like notifications and products, and builds the body of an offer. Answers are
 * checked against yup schemas and cut down to the fields that the offer steps use. A page or
 * product that does not fit gives undefined and the caller decides: an unreadable page is an
 * error, an unreadable product is skipped. The outgoing body is stricter, and its check throws.
 */
import { array, boolean, date, number, object, string } from 'yup'
import { toNumber } from '#/core/numbers/toNumber'
import { countryCodeToCurrencyMap } from '#/marketplaces/countries/countryTables'
import type { Like } from '#/marketplaces/offers/likeSteps'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { lookUp } from '#/model/lookUp'

const text = string().nullable()

const picture = object({ formats: object({ P2: object({ url: text }).nullable() }).nullable() })

/**
 * Doubles as a filter: a like whose canSendOffer is not true does not fit, and neither does one
 * without a sender id or product id.
 */
const openLike = object({
  canSendOffer: boolean().isTrue().required(),
  date: date().required(),
  sender: object({ id: string().required(), username: text }),
  product: object({ id: string().required(), description: text, picturesData: array(picture).nullable() }),
})

/**
 * The entries of actionableLikes are left unchecked here, since one bad entry would otherwise fail
 * the whole page.
 */
const notifications = object({
  actionableLikes: array().required(),
  meta: object({ cursor: text, hasMore: boolean().nullable() }).nullable(),
})

export type DepopLike = Like & { description: string; buyer: { id: string; username: string } }

/** The likes that may be answered with an offer. One whose buyer or product is gone spoils no other. */
export function readNotifications(body: unknown) {
  const page = readAnswer(notifications, body)
  if (!page) return undefined
  // Each like is read by itself, and one that does not fit adds an empty list, which flatMap
  // removes. Of three likes with one closed to offers, two remain.
  const likes = page.actionableLikes
    .flatMap((like) => readAnswer(openLike, like) ?? [])
    .map(
      ({ date, sender, product }): DepopLike => ({
        itemId: product.id,
        createdAt: date.toISOString(),
        img: product.picturesData?.[0]?.formats?.P2?.url ?? '',
        description: product.description ?? '',
        buyer: { id: sender.id, username: sender.username ?? '' },
      }),
    )
  // A missing meta means no cursor and no further page.
  return { likes, cursor: page.meta?.cursor, hasMore: page.meta?.hasMore ?? false }
}

/**
 * The currency and the full price are required although readProduct does not return them, so an
 * answer without them is not accepted as a product.
 */
const productById = object({
  id: number().required(),
  slug: string().required(),
  price: object({
    currencyName: string().required(),
    priceAmount: string().required(),
    discountedPriceAmount: text,
  }),
  likeCount: number().nullable(),
})

export function readProduct(body: unknown) {
  const product = readAnswer(productById, body)
  if (!product) return undefined
  const { slug, price, likeCount } = product
  // The full price is not passed on. Where discountedPrice is null or undefined, withDepopPrice
  // keeps the item's own price.
  return { slug, discountedPrice: toNumber(price.discountedPriceAmount ?? ''), likeCount: likeCount ?? 0 }
}

/**
 * All three values must be present, or validateSync throws before the request is sent. Only the
 * first buyer in offersTo is used, so a record without buyers fails here. Yup also converts: a
 * recipient id of "42" goes out as the number 42.
 */
const offerSchema = object({
  offer_currency: string().required().label('Currency'),
  offer_recipient_id: number().required().label('Offer To Id'),
  offer_value: string().required().label('Offer Value'),
})

/** For the record of one buyer. */
export const offerBody = ({ item, offer }: TralixOffer) =>
  offerSchema.validateSync({
    offer_currency: lookUp(countryCodeToCurrencyMap, offer.formValues.countryCode),
    offer_recipient_id: item.offersTo[0]?.id,
    offer_value: offer.offerPrice,
  })
