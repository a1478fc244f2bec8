import { object, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { MERCARI } from '#/model/marketplaces/constants/mercari'

export type MercariTokens = { csrf: string; accessToken?: string | null }

const text = string().nullable()

const initializeAnswer = object({
  csrf: string().required(),
  accessToken: text,
  user: object({ id: text, name: text, email: text }).nullable(),
})

/** A visitor who is not logged in gets a CSRF token too, but no user. */
export function readMercariSession(body: unknown) {
  const answer = readAnswer(initializeAnswer, body)
  if (!answer) return undefined
  const { csrf, accessToken, user } = answer
  return {
    tokens: { csrf, accessToken },
    user: user?.id ? { id: user.id, username: user.name ?? '', email: user.email ?? '' } : undefined,
  }
}

export const SITE_HEADERS = { Origin: MERCARI.baseUrl, Referer: MERCARI.createUrl }

export const apiHeaders = ({ csrf, accessToken }: MercariTokens): Record<string, string> => ({
  accept: '*/*',
  'content-type': 'application/json',
  'x-app-version': '1',
  'x-double-web': '1',
  'x-gql-migration': '1',
  'x-platform': 'web',
  'apollo-require-preflight': 'true',
  'x-csrf-token': csrf,
  ...(accessToken && { Authorization: `Bearer ${accessToken}` }),
  ...SITE_HEADERS,
})
