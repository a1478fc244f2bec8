/** The seller ships on their own and names a price. */
export const isOtherShippingMethod = (method: unknown) => method === 'own' || method === 'MANUAL'

/** A carrier ships, in one of its parcel sizes. */
export const isDefinedShippingMethod = (method: unknown) => method === 'USPS' || method === 'MY_HERMES'
