// Each marketplace writes countries in its own way. These tables lead to the app's codes, or from them.

export const countryCodeToCurrencyMap = { US: 'USD', UK: 'GBP', ES: 'EUR', IT: 'EUR' } as const

export const depopCountryCodeMap = { us: 'US', gb: 'UK', it: 'IT' } as const

export const depopCurrencyCodeMap = { us: 'USD', gb: 'GBP', it: 'EUR' } as const

export const etsyCountryToTralixMap = { US: 'US', GB: 'UK' } as const

export const facebookCountryToTralixMap = { US: 'US', GB: 'UK', IT: 'IT', ES: 'ES' } as const

export const whatnotCountryCodeMap = { GB: 'UK', US: 'US', CA: 'US' } as const

export const isWhatnotSupportedCountryCode = (countryCode: string | undefined) =>
  Object.values(whatnotCountryCodeMap).some((supported) => supported === countryCode)

const METRIC_WEIGHT = {
  bigWeight: { upper: 'KILOGRAM', lower: 'kilogram', short: 'kgs' },
  smallWeight: { upper: 'GRAM', lower: 'gram', short: 'grs' },
} as const

/** By Facebook's own country code. */
export const facebookWeightUnitMap = {
  US: {
    bigWeight: { upper: 'POUND', lower: 'pound', short: 'lbs' },
    smallWeight: { upper: 'OUNCE', lower: 'ounce', short: 'oz' },
  },
  GB: METRIC_WEIGHT,
  ES: METRIC_WEIGHT,
  IT: METRIC_WEIGHT,
} as const
