import { type InferType, mixed, number, object, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'

const CSRF_HEADER = 'X-XSRF-TOKEN'

/** Only a write needs the CSRF token. */
export const siteHeaders = (csrf?: string): Record<string, string> => ({
  Origin: POSHMARK.baseUrl,
  Referer: POSHMARK.createUrl,
  ...(csrf && { [CSRF_HEADER]: csrf }),
})

export const VERSION_PARAMS = { pm_version: POSHMARK.pm_version }

export const dollars = (val: string) => ({ val, currency_code: 'USD' })

const errorAnswer = object({ error: mixed().required() })

const errorRecord = object({
  errorType: string().nullable(),
  userMessage: string().nullable(),
  statusCode: number().nullable(),
})

export type ErrorRecord = InferType<typeof errorRecord>

/** Poshmark may send its error record under any status, 200 included. One that cannot be read is an error still. */
export function readErrorRecord(body: unknown): ErrorRecord | undefined {
  const error = readAnswer(errorAnswer, body)?.error
  return error ? (readAnswer(errorRecord, error) ?? {}) : undefined
}

const identified = object({ id: string().required() })

/** The identifier of the post or the photo that a request made or changed. */
export const readId = (body: unknown) => readAnswer(identified, body)?.id

export const PHOTO_PART = 'file'
