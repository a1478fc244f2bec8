/*
 * Answers what a sell form asks about delivery: the account's addresses, the courier for a zip
 * code, and the label classes for a parcel. The default address is the only thing stored, under
 * the account's id; `SetDefaultAddress` writes it and `sellUserInfoQuery` reads it. The other two
 * queries depend on their variables alone, whichever account asks.
 */
import { sortBy, uniqBy } from 'es-toolkit'
import { number, object, string } from 'yup'
import { classesFor } from '#/model/shipping/shippingClassChoice'
import type { Backend } from '../../Backend'
import { GraphQLError, type MercariOperation } from './graphQL'
import { mercariTree } from './mercariTree'

const HOME = { id: '101', address1: '12 Alder Street', city: 'Portland', zipCode1: '97214' }
const STUDIO = { id: '102', address1: '480 Juniper Avenue', city: 'Austin', zipCode1: '78704' }

/** It delivers around the studio only. */
const COURIER = {
  id: 7,
  defaultPrice: 799,
  shippingGuidelines: ['Weighs less than 50 lb', 'Fits in the trunk of a car'],
}

/** An account with "noaddress" in its name has none. */
const addressesOf = (username: string) => (username.includes('noaddress') ? [] : [HOME, STUDIO])

/**
 * Reader and writer both come through here, so they cannot end up with records of different names.
 */
const defaultAddresses = (backend: Backend) => backend.records<string>('mercariDefaultAddress')

export const sellUserInfoQuery: MercariOperation = ({ backend, account }) => {
  // Until an account has chosen, the home address counts as the default.
  const defaultId = defaultAddresses(backend).get(account.id) ?? HOME.id
  return {
    deliveryAddresses: addressesOf(account.username).map((each) => ({
      ...each,
      isDefault: each.id === defaultId,
    })),
    notificationSettings: { sms: true, pushTransaction: true },
    user: { phoneNumber: '5035550142', smsVerified: true },
  }
}

export const SetDefaultAddress: MercariOperation = ({ backend, account, variables }) => {
  // The id must come as a number although the addresses hold theirs as text: 102 is accepted and
  // compared as "102", while "102" itself is refused.
  const { id } = object({ id: number().strict().required() }).validateSync(variables)
  // The search covers the account's own addresses only, so an account without any is refused
  // whatever id it sends.
  const address = addressesOf(account.username).find((each) => each.id === String(id))
  if (!address) throw new GraphQLError('The address does not exist')
  defaultAddresses(backend).set(account.id, address.id)
  return { setDefaultAddress: true }
}

export const localDeliveryPartners: MercariOperation = ({ variables }) => {
  const { zipCode } = object({ input: object({ zipCode: string() }) }).validateSync(variables).input
  return { localAvailablePartners: { availablePartnersList: zipCode === STUDIO.zipCode1 ? [COURIER] : [] } }
}

/**
 * Zero passes; a negative number, a text or a missing value does not.
 */
const amount = number().strict().min(0).required()

const parcelQuery = object({
  input: object({ categoryId: number().strict().nullable(), packageSize: amount, packageWeight: amount }),
})

/** The lightest class of each service that takes the package, the cheapest first. */
export const availableShippingClassesV2: MercariOperation = ({ variables }) => {
  const { categoryId, packageSize, packageWeight } = parcelQuery.validateSync(variables).input
  const category = mercariTree.find(String(categoryId))
  const classes = classesFor({ weight: packageWeight, volume: packageSize, category })
  // `uniqBy` keeps the first class of each carrier name, so "lightest" rests on the order in which
  // `classesFor` gives them. Sorting has to come afterwards: sorted by fee first, the cheapest
  // class of each name would be kept instead. Given A at 5, A at 8 and B at 4, the answer is B at
  // 4, then A at 5.
  const shippingClasses = sortBy(
    uniqBy(classes, (each) => each.carrierDisplayName),
    ['fee'],
  )
  return { availableShippingClassesV2: { shippingClasses } }
}
