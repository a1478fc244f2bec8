export const REGIONS = ['us', 'eu'] as const

export type Region = (typeof REGIONS)[number]

/** Who a request comes from. */
export interface Seller {
  uid: string
  region: Region
}
