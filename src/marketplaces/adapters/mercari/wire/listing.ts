import { array, number, object, string } from 'yup'
import type { MultipartPart } from '#/marketplaces/files/FileTransfer'
import { type Photo, photoPart } from '#/marketplaces/files/uploadPhotos'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { defineOperation, errorText, type GraphQLError } from './graphQL'

export const uploadTempListingPhotos = defineOperation({
  name: MERCARI.operations.uploadTempListingPhotos,
  method: 'POST',
  variables: (_: undefined) => ({ input: { photos: [null] } }),
  answer: object({ uploadTempListingPhotos: object({ uploadIds: array(string().required()).required() }) }),
})

/** A GraphQL multipart request: `map` says which variable the file of part "1" fills. */
export const uploadParts = (request: object, photo: Photo): MultipartPart[] => [
  { name: 'operations', data: JSON.stringify(request) },
  { name: 'map', data: JSON.stringify({ 1: ['variables.input.photos.0'] }) },
  photoPart('1', photo),
]

export const createListing = defineOperation({
  name: MERCARI.operations.createListing,
  method: 'POST',
  changesListing: 'publishes',
  variables: (input: object) => ({ input }),
  answer: object({ createListing: object({ id: string().required() }) }),
})

export const cancelListing = defineOperation({
  name: 'updateItemStatus',
  method: 'POST',
  changesListing: 'takesDown',
  variables: (id: string) => ({ input: { id, status: 'cancel' } }),
  answer: object(),
})

export const saysListingIsGone = (errors: GraphQLError[]) =>
  /item (was )?not found|does not exist|(no longer|not) on sale/i.test(errorText(errors))

const fee = object({
  message: string().default(''),
  /** In cents. */
  calculatedFee: number().required(),
  extraMessage: string().nullable(),
})

export const smartSalesFeeQuery = defineOperation({
  name: MERCARI.operations.smartSalesFeeQuery,
  method: 'GET',
  variables: (input: object) => ({ input }),
  answer: object({ smartSalesFee: object({ fees: array(fee).nullable() }).nullable() }),
})
