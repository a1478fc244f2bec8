import type { AxiosRequestConfig } from 'axios'
import { mixed, object, string } from 'yup'
import { fieldOf, textFieldOf } from '#/core/errors/clientErrors'
import { isEmptyOrRecord, readAnswer } from '#/marketplaces/requests/readAnswer'
import { PARTNER_HEADER } from '#/marketplaces/requests/sessionRequest'
import { DEPOP } from '#/model/marketplaces/constants/depop'

export const PAGE_HEADERS = { Origin: DEPOP.baseUrl, Referer: DEPOP.createUrl }

export const withDepopHeaders = (request: AxiosRequestConfig, token?: string): AxiosRequestConfig => ({
  ...request,
  headers: { ...request.headers, ...PAGE_HEADERS, ...PARTNER_HEADER, ...(token && { authorization: token }) },
})

/** Depop's own words for a refusal, and its code, which comes as a number or as digits. */
export const readError = (body: unknown) => ({
  code: Number(fieldOf(body, 'code')),
  message: textFieldOf(body, 'message'),
})

/** Of a deletion or an offer. An error is a record too. */
export const isAccepted = (body: unknown) =>
  isEmptyOrRecord(body) && !fieldOf(body, 'error') && !(readError(body).code >= 400)

export const PICTURE_REQUEST: AxiosRequestConfig = {
  method: 'POST',
  url: `${DEPOP.apiUrl}/v2/pictures/`,
  data: { extension: 'jpg', type: 'product' },
}

// The identifier goes back to Depop in the type in which it came.
const picture = object({ id: mixed<string | number>().required(), url: string().required() })

/** A picture that waits for its bytes at a signed address. */
export const readPicture = (body: unknown) => readAnswer(picture, body)

const identified = object({ id: string().required() })

export const readProductId = (body: unknown) => readAnswer(identified, body)?.id

const created = identified.shape({ slug: string().required() })

export const readCreatedProduct = (body: unknown) => readAnswer(created, body)
