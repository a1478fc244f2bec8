/*
 * Describes Depop's account answers as yup schemas and reads them through readAnswer. For most of
 * them an answer that does not fit comes back as nothing, which the callers turn into an error;
 * parcel sizes fall back to an empty list instead. The exported types are inferred from the
 * schemas, so changing a field here also changes what the account's extras hold.
 */
import { array, boolean, type InferType, object, string } from 'yup'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { DEPOP } from '#/model/marketplaces/constants/depop'

const text = string().nullable()

export const SELLER_STATUS_URL = `${DEPOP.apiUrl}/v1/sellerOnboarding/sellerStatus/`

const paymentProvider = object({ isConnected: boolean().nullable() }).nullable()
const sellerStatus = object({ payPal: paymentProvider, stripe: paymentProvider })

export const readSellerStatus = (body: unknown) => readAnswer(sellerStatus, body)

/**
 * The undefined default on drop_off_info is needed because yup otherwise builds a missing object
 * from its fields. The required locator address would then fail for a provider that rightly has
 * none.
 */
const shippingProvider = object({
  id: string().required(),
  name: string().required(),
  title: string().required(),
  subtitle: string().required(),
  active: boolean().required(),
  /** Only a carrier has it: the seller's own shipping is a provider too. */
  drop_off_info: object({ drop_off_locator_url: string().required() }).nullable().default(undefined),
})

export type ShippingProvider = InferType<typeof shippingProvider>

const shippingPreferencesResSchema = object({
  shipping_providers: array(shippingProvider.required()).required(),
})

export const readShippingPreferences = (body: unknown) => readAnswer(shippingPreferencesResSchema, body)

const address = object({
  id: string().required(),
  name: text,
  address: text,
  city: text,
  postalCode: text,
  state: text,
  country: text,
})

export type Address = InferType<typeof address>

/**
 * A body of null stands for no addresses. The empty list passes, since yup's required on an array
 * refuses only a missing one.
 */
export const readAddresses = (body: unknown) => readAnswer(array(address).required(), body || [])

const parcelSize = object({
  id: string().required(),
  title: string().required(),
  subtitle: text,
  maxWeight: text,
  cost: object({ amount: text, currency: text }).nullable(),
})

/**
 * The answer does not name the carrier in a size; getShippingSizes adds it.
 */
export type ParcelSize = InferType<typeof parcelSize> & { shippingProvider: string }

const providersWithSizes = array(object({ parcelSizes: array(parcelSize).default([]) }))

/**
 * Flattens the sizes of all providers in the answer and marks each with the carrier the caller
 * asked about. Two providers with two and three sizes give five entries, all with the same
 * shippingProvider, so a request should cover one carrier only.
 */
export function getShippingSizes(body: unknown, shippingProvider: string): ParcelSize[] {
  const providers = readAnswer(providersWithSizes, body) ?? []
  return providers.flatMap(({ parcelSizes }) => parcelSizes.map((size) => ({ ...size, shippingProvider })))
}
