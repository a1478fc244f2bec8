import { array, number, object, string } from 'yup'
import type { Like } from '#/marketplaces/offers/likeSteps'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { dollars } from './requests'

const post = object({
  id: string().required(),
  title: string().nullable(),
  picture_url: string().nullable(),
  price_amount: object({ val: number() }).nullable(),
})

const likesFeed = object({
  data: array(
    object({
      post,
      liker: object({ id: string().required(), username: string().default('') }),
      created_at: string().required(),
    }),
  ).default([]),
  more: object({ next_max_id: string().nullable() }).nullable(),
})

export type PoshmarkLike = Like & { title: string; price?: number; liker: { id: string; username: string } }

export const likesFeedParams = (cursor?: string) => ({ max_id: cursor || undefined })

export function readLikesFeed(body: unknown) {
  const feed = readAnswer(likesFeed, body)
  if (!feed) return undefined
  const likes = feed.data.map(
    ({ post, liker, created_at }): PoshmarkLike => ({
      itemId: post.id,
      createdAt: created_at,
      img: post.picture_url ?? '',
      title: post.title ?? '',
      price: post.price_amount?.val,
      liker: { id: liker.id, username: liker.username },
    }),
  )
  return { likes, cursor: feed.more?.next_max_id }
}

export const postSearchBody = (title: string) => ({ query: title, count: POSHMARK.limit })

const foundPosts = object({ data: array(post).required() })

export const readPriceOf = (postId: string, body: unknown) =>
  readAnswer(foundPosts, body)?.data.find(({ id }) => id === postId)?.price_amount?.val

export const offerBody = (wholePrice: number, discountId: unknown) => ({
  offer_api_version: POSHMARK.offerApiVersion,
  offer_amount: dollars(wholePrice.toFixed(1)),
  seller_shipping_discount_id: discountId || undefined,
})
