import { array, mixed, number, object, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'

const errorAnswer = object({
  code: mixed().nullable(),
  message_code: string().nullable(),
  message: string().nullable(),
  errors: array(object({ value: string().nullable() })).nullable(),
})

/** What a failed request's body says. A page or a text says nothing. */
export const readError = (body: unknown) => readAnswer(errorAnswer, body)

const photoAnswer = object({ id: mixed<number | string>().required() })

export const readPhotoId = (body: unknown) => readAnswer(photoAnswer, body)?.id

const createdAnswer = object({ item: object({ id: string().required(), url: string().required() }) })

export function readCreatedItem(body: unknown) {
  const item = readAnswer(createdAnswer, body)?.item
  return item && { listedID: item.id, listingURL: item.url }
}

const brandsAnswer = object({
  brands: array(object({ id: number().required(), title: string().defined() })).required(),
})

export const readBrands = (body: unknown) => readAnswer(brandsAnswer, body)?.brands

const packageSize = object({
  id: mixed<number | string>().required(),
  title: string().required(),
  code: string().nullable(),
})

const packageSizesAnswer = object({ package_sizes: array(packageSize).required() })

export const readPackageSizes = (body: unknown) => readAnswer(packageSizesAnswer, body)?.package_sizes
