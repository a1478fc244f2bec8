import { object, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { GRAILED } from '#/model/marketplaces/constants/grailed'

/** What a request of Grailed's own page says of where it comes from. */
export const PAGE_HEADERS = { Origin: GRAILED.baseUrl, Referer: GRAILED.createUrl }

export const writeHeaders = (csrfToken: string) => ({
  ...PAGE_HEADERS,
  'X-API-Version': GRAILED.headers.apiVersion,
  'X-CSRF-Token': csrfToken,
})

const errorAnswer = object({
  error: object({ error_id: string().nullable(), message: string().nullable() })
    .default(undefined)
    .required(),
})

export const readErrorRecord = (body: unknown) => readAnswer(errorAnswer, body)?.error

/** Of a write whose answer holds nothing that we need: a page, or an error record, is no yes. */
export const isAccepted = (body: unknown) =>
  body === '' || (typeof body === 'object' && !(body && 'error' in body && body.error))
