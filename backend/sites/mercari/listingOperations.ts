/*
 * Takes a listing from its photos to its sale and off it again. Photos go in first and are
 * answered with ids, which a new listing must then name. A listing starts out live, and its own
 * seller can take it down while it still is. The fee query stands apart, reckoning from a price in
 * cents alone.
 */
import { mixed, object, string } from 'yup'
import { receivePhoto } from '../frame/receivePhoto'
import { GraphQLError, type MercariOperation, ownItem } from './graphQL'
import { describeItem, priceSchema, sellInputSchema } from './sellInput'

const SELLING_FEE_RATE = 0.1
const PROCESSING_FEE = { rate: 0.029, fixedCents: 50 }

export const uploadTempListingPhotos: MercariOperation = async ({ backend, variables }) => {
  const { input } = object({ input: object({ photos: mixed<unknown[]>().required() }) }).validateSync(
    variables,
  )
  const uploadIds = await Promise.all(input.photos.map((photo) => receivePhoto(backend.siteListings, photo)))
  // The ids keep the order of the photos sent. A single photo that gave no id refuses the whole
  // call, so the answer never holds a gap.
  if (uploadIds.includes(undefined)) throw new GraphQLError('The photo could not be processed')
  return { uploadTempListingPhotos: { uploadIds } }
}

export const createListing: MercariOperation = ({ backend: { siteListings }, account, variables }) => {
  const { input: sent } = object({ input: mixed().required() }).validateSync(variables)
  const input = sellInputSchema.validateSync(sent)
  if (!input.photoIds.every((id) => siteListings.photo(id)))
    throw new GraphQLError('A photo was never uploaded')
  const content = { ...describeItem(input), status: 'live', sent } as const
  const { id } = siteListings.create(account, siteListings.newId('mercari'), content)
  return { createListing: { id } }
}

const statusChange = object({
  input: object({ id: string().required(), status: string().oneOf(['cancel']).required() }),
})

export const updateItemStatus: MercariOperation = (call) => {
  const { input } = statusChange.validateSync(call.variables)
  call.backend.siteListings.update(ownItem(call, input.id), { status: 'delisted' })
  return { updateItemStatus: input }
}

export const smartSalesFeeQuery: MercariOperation = ({ variables }) => {
  const { price } = object({ input: object({ price: priceSchema }) }).validateSync(variables).input
  // Each fee is rounded to whole cents by itself, and the fixed part is added after rounding. At a
  // price of 2550 the selling fee is 255, and the processing fee is 73.95 rounded to 74, plus 50,
  // so 124.
  const fees = [
    {
      message: 'Selling fee',
      calculatedFee: Math.round(price * SELLING_FEE_RATE),
      extraMessage: '10% of the price',
    },
    {
      message: 'Processing fee',
      calculatedFee: Math.round(price * PROCESSING_FEE.rate) + PROCESSING_FEE.fixedCents,
      extraMessage: '2.9% of the price, and $0.50',
    },
  ]
  return { smartSalesFee: { fees } }
}
