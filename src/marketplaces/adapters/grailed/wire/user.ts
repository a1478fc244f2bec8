/*
 * Reads Grailed's answer about the current user. Only the identifier is required: absent names
 * become empty texts, a null ban mark counts as not banned, and absent shipping costs become an
 * empty object.
 */
import { boolean, mixed, object, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'

const userAnswer = object({
  data: object({
    id: string().required(),
    username: string().nullable(),
    email: string().nullable(),
    is_banned: boolean().nullable(),
    default_shipping_costs: mixed().nullable(),
  }),
})

export function readUser(body: unknown) {
  const data = readAnswer(userAnswer, body)?.data
  if (!data) return undefined
  return {
    user: { id: data.id, username: data.username ?? '', email: data.email ?? '' },
    isBanned: Boolean(data.is_banned),
    defaultShippings: data.default_shipping_costs ?? {},
  }
}
