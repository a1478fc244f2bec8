import { doc, type Firestore, getDoc } from 'firebase/firestore'
import { type ObjectShape, object, string, ValidationError } from 'yup'
import { Logger } from '#/core/context/Logger'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { connectionPath } from '#/marketplaces/shared/connectionPath'
import { lookUp } from '#/model/lookUp'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { isTralixSupportedMarketplace } from '#/model/marketplaces/marketplaces'
import {
  commonCountryCodesSchema,
  depopCountryCodesSchema,
  etsyCountryCodesSchema,
  facebookCountryCodesSchema,
  whatnotCountryCodesSchema,
  whatnotCurrencyCodesSchema,
} from './countrySchemas'
import {
  countryCodeToCurrencyMap,
  depopCountryCodeMap,
  depopCurrencyCodeMap,
  etsyCountryToTralixMap,
  facebookCountryToTralixMap,
  whatnotCountryCodeMap,
} from './countryTables'
import { type EbaySite, getEbaySite } from './ebaySites'

type Dependencies = { getFirestore(): Firestore; userId: string }

/** The country of a marketplace account in the app's codes; the site's facts are there for eBay alone. */
export type ConnectionCountryInfo = Partial<Omit<EbaySite, 'countryCode'>> & {
  marketplaceId: Marketplace | 'tralix'
  countryCode: string
  categoryGroupHash?: string | null
}

type CountryFacts = Omit<ConnectionCountryInfo, 'marketplaceId'>

type Sources = {
  /** The connection document's fields, checked and with their defaults. */
  read: ReturnType<typeof readerOf>
  sellerCountry(): Promise<string>
}

const READERS: Partial<Record<Marketplace, (sources: Sources) => Promise<CountryFacts>>> = {
  // eBay lists on the site of the seller's country, whichever site the account was opened on.
  ebay: async ({ sellerCountry }) => getEbaySite(await sellerCountry()),

  shopify: async ({ sellerCountry }) => ({ countryCode: await sellerCountry() }),

  async depop({ read }) {
    const { countryCode } = await read({ countryCode: depopCountryCodesSchema })
    return { countryCode: depopCountryCodeMap[countryCode], currencyCode: depopCurrencyCodeMap[countryCode] }
  },

  async etsy({ read }) {
    const { countryCode } = await read({ countryCode: etsyCountryCodesSchema })
    return { countryCode: etsyCountryToTralixMap[countryCode] }
  },

  async facebook({ read }) {
    const { countryCode, categoryGroupHash } = await read({
      countryCode: facebookCountryCodesSchema,
      categoryGroupHash: string().nullable(),
    })
    return { countryCode: facebookCountryToTralixMap[countryCode], categoryGroupHash }
  },

  async whatnot({ read, sellerCountry }) {
    const { countryCode, currencyCode } = await read({
      countryCode: whatnotCountryCodesSchema.optional(),
      currencyCode: whatnotCurrencyCodesSchema.optional(),
    })
    const home = await sellerCountry()
    return {
      countryCode: countryCode ? whatnotCountryCodeMap[countryCode] : home,
      currencyCode: currencyCode ?? lookUp(countryCodeToCurrencyMap, home),
    }
  },

  vinted: (sources) => readAppCountry(sources, 'UK'),
}

async function readAppCountry({ read }: Sources, fallback: 'US' | 'UK' = 'US') {
  const { countryCode } = await read({ countryCode: commonCountryCodesSchema.default(fallback) })
  return { countryCode }
}

export async function getConnectionCountryInfo(
  dependencies: Dependencies,
  { marketplaceId }: { marketplaceId: string },
): Promise<ConnectionCountryInfo> {
  if (!isTralixSupportedMarketplace(marketplaceId)) {
    if (marketplaceId !== 'tralix') Logger().warn('Wrong value for marketplaceId', { marketplaceId })
    return { marketplaceId: 'tralix', countryCode: 'US' }
  }
  const facts = await (READERS[marketplaceId] ?? readAppCountry)({
    read: readerOf(dependencies, marketplaceId),
    sellerCountry: () => getUserCountryCode(dependencies),
  })
  return { marketplaceId, ...facts }
}

export async function getUserCountryCode({ getFirestore, userId }: Dependencies): Promise<string> {
  return (await getDoc(doc(getFirestore(), `users/${userId}`))).data()?.countryCode || 'US'
}

function readerOf({ getFirestore, userId }: Dependencies, marketplaceId: Marketplace) {
  return async <Fields extends ObjectShape>(fields: Fields) => {
    const stored = (await getDoc(doc(getFirestore(), connectionPath(userId, marketplaceId)))).data() ?? {}
    try {
      object({ marketplaceID: string().oneOf([marketplaceId]) }).validateSync(stored)
      return object(fields).validateSync(stored, { abortEarly: false })
    } catch (error) {
      if (!ValidationError.isError(error)) throw error
      throw new TralixError(errorMessagesDict.marketplace.tokenError, {}, { errors: error.errors.join(',') })
    }
  }
}
