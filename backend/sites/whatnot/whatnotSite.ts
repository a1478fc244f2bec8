/*
 * Describes Whatnot to the frame of API sites: addresses, the connection's document, the
 * catalogue, and how an item's stored choices become sale terms and a price. Option values are
 * turned into their labels on the way.
 */
import { hazardousMaterialOptions, salesFormatOptions } from '#/model/marketplaces/constants/whatnot'
import { colorsMap } from '#/model/taxonomy/colorsMap'
import { brandByName } from '../../catalogue/brands'
import type { ApiSite } from '../frame/Site'
import { whatnotCondition, whatnotFields, whatnotSize } from './whatnotFields'
import { whatnotTree } from './whatnotTree'

/**
 * No choice, or one that is not among the options, gives undefined.
 */
const labelOf = (options: readonly { value: string; label: string }[], chosen?: string) =>
  options.find(({ value }) => value === chosen)?.label

export const whatnotSite: ApiSite = {
  name: 'Whatnot',
  colour: '#4a4200',
  listingPath: (id) => `/listing/${id}`,
  // A UK seller gets GB and GBP; every other country value gets US and USD.
  connectionDocument: ({ id, username, email }, { country }) => ({
    user: { id, username, email },
    ...(country === 'UK'
      ? { countryCode: 'GB', currencyCode: 'GBP' }
      : { countryCode: 'US', currencyCode: 'USD' }),
  }),
  // Its form asks for no colour, so the general one arrives.
  colors: Object.keys(colorsMap).map((value) => ({ value, label: value.replace('t_', '') })),
  conditionFor: whatnotCondition,
  // An auction's price is its starting price, otherwise the buy-it-now price counts. Missing
  // specifics leave both the terms and the price undefined.
  termsOf({ whatnot }) {
    const { hazardousMaterial, pricing } = whatnot?.marketplaceSpecifics ?? {}
    // Auction details left over under another format are ignored.
    const auction = pricing?.format === 'auction' ? pricing.details?.auction : undefined
    return {
      terms: {
        salesFormat: labelOf(salesFormatOptions, pricing?.format),
        endTime: auction?.endTime ? new Date(auction.endTime).toUTCString() : undefined,
        hazmat: labelOf(hazardousMaterialOptions, hazardousMaterial),
      },
      price: auction ? auction.startingPrice : pricing?.details?.buyItNow?.price,
    }
  },
  catalogue: { tree: whatnotTree, fields: whatnotFields, mapSize: whatnotSize, brandValue: brandByName },
}
