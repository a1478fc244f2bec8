import { unreadable } from '#/marketplaces/requests/readAnswer'
import { explainFailure } from './api/explainFailure'
import type { MercariCaller } from './api/MercariCaller'
import { runOperation } from './api/runOperation'
import { MercariRefusalError } from './api/sendMercariRequest'
import type { Operation } from './wire/graphQL'
import {
  availableShippingClasses,
  localDeliveryPartners,
  type MercariAddress,
  type ShippingClassesQuery,
  sellUserInfoQuery,
  setDefaultAddress,
} from './wire/shipping'

const errorMessage = 'There was an error getting the address'

async function ask<Input, Data>(caller: MercariCaller, operation: Operation<Input, Data>, input: Input) {
  try {
    const data = await runOperation({ ...caller, errorMessage }, operation, input)
    return data ?? unreadable('mercari', operation.name)
  } catch (error) {
    throw explainFailure(error)
  }
}

export async function getDeliveryAddresses(caller: MercariCaller) {
  return (await ask(caller, sellUserInfoQuery, undefined)).deliveryAddresses ?? []
}

/** Mercari ships every listing from the account's default address. */
export async function setAddressByDefaultRequest(caller: MercariCaller, id: MercariAddress['id']) {
  await ask(caller, setDefaultAddress, id)
}

export async function getLocalDeliveryPartners(caller: MercariCaller, zipCode: string) {
  try {
    return (await ask(caller, localDeliveryPartners, zipCode)).localAvailablePartners.availablePartnersList
  } catch (error) {
    // A refusal is an answer: nobody delivers there. Any other failure leaves the question open.
    if (error instanceof MercariRefusalError) return []
    throw error
  }
}

export async function getAvailableShippingClasses(caller: MercariCaller, query: ShippingClassesQuery) {
  return (await ask(caller, availableShippingClasses, query)).availableShippingClassesV2.shippingClasses
}
