import { number, object, string } from 'yup'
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

const errorAnswer = object({
  error: object({
    errorType: string().nullable(),
    userMessage: string().nullable(),
    statusCode: number().nullable(),
  })
    .default(undefined)
    .required(),
})

/** Poshmark may send its error record under any status, 200 included. */
export const readErrorRecord = (body: unknown) => readAnswer(errorAnswer, body)?.error

export type ErrorRecord = NonNullable<ReturnType<typeof readErrorRecord>>

const identified = object({ id: string().required() })

/** The identifier of the post or the photo that a request made or changed. */
export const readId = (body: unknown) => readAnswer(identified, body)?.id

export const PHOTO_PART = 'file'
