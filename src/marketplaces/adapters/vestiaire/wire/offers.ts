import { partition } from 'es-toolkit'
import { array, date, mixed, number, object, string } from 'yup'
import { fieldOf } from '#/core/errors/clientErrors'
import type { Like } from '#/marketplaces/offers/likeSteps'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'

export type VestiaireLike = Like & { buyerId: string }

export const feedParams = (page: number) => ({
  offset: VESTIAIRE.defaultPerPage * page,
  limit: VESTIAIRE.defaultPerPage,
  category: 'updates',
})

const feed = object({
  data: array(mixed().nullable()).required(),
  meta: object({ count: number(), limit: number() }),
})

const likeEntry = object({
  date: date()
    .transform((read, sent) => (typeof sent === 'number' ? new Date(sent) : read))
    .required(),
  productLink: object({ path: string().required() }),
  productPicture: object({ url: string().required() }),
})

function readLike(entry: unknown): VestiaireLike | undefined {
  const like = readAnswer(likeEntry, entry)
  const [buyerId, itemId] = /id=([^&]*)/.exec(like?.productLink.path ?? '')?.[1]?.split('-') ?? []
  if (!like || !buyerId || !itemId) return undefined
  return { itemId, buyerId, createdAt: like.date.toISOString(), img: like.productPicture.url }
}

/** The likes among a page of notifications. `dropped` counts those that lack a buyer, a product or a picture. */
export function readFeed(body: unknown) {
  const page = readAnswer(feed, body)
  if (!page) return undefined
  const entries = page.data.filter((entry) => fieldOf(entry, 'eventType') === 'article_like_chat')
  const [likes, odd] = partition(entries.map(readLike), (like) => like !== undefined)
  const { count, limit } = page.meta
  return { likes, dropped: odd.length, hasMoreItems: count !== undefined && count === limit }
}

export const negotiationBody = (buyerId: string, wholePrice: number, sellerCurrency: string) => ({
  sellerCurrency,
  buyerId,
  offerInWholeNumber: String(wholePrice),
})
