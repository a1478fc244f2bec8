import { array, number, object, string } from 'yup'
import { fieldOf } from '#/core/errors/clientErrors'
import type { Like } from '#/marketplaces/offers/likeSteps'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { defineOperation } from './graphQL'

const notifications = object({
  notifications: array(
    object({
      type: string(),
      itemId: string().nullable(),
      createdAt: string(),
      photoUrl: string().nullable(),
    }),
  ).required(),
  nextCursor: string().nullable(),
})

export function readLikeNotifications(body: unknown) {
  const page = readAnswer(notifications, body)
  if (!page) return undefined
  const likes = page.notifications.flatMap(({ type, itemId, createdAt, photoUrl }): Like[] =>
    type === 'like' && itemId && createdAt ? [{ itemId, createdAt, img: photoUrl ?? '' }] : [],
  )
  return { likes, cursor: page.nextCursor }
}

/** Told by the body, since our web API, which relays it, answers 401 for its own reasons too. */
export const saysLoggedOut = (body: unknown) => fieldOf(body, 'message') === 'Unauthorized'

export const itemLikersQuery = defineOperation({
  name: 'itemLikersQuery',
  method: 'GET',
  variables: (id: string) => ({ id }),
  answer: object({
    item: object({
      /** In cents. */
      price: number().required(),
      likers: array(object({ id: string().required(), name: string().default('') })).required(),
    }),
  }),
})

export const offerToLiker = defineOperation({
  name: 'offerToLiker',
  method: 'POST',
  variables: (input: { itemId: string; buyerId?: string; price: number }) => ({ input }),
  answer: object({ offerToLiker: object({ id: string().required() }) }),
})
