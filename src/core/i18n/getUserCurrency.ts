import { languageOfCountry } from './languages'
import { resources } from './resources'

/** The currency, weights and lengths of a seller's country. */
export const getUserUnits = (countryCode?: string | null) =>
  resources[languageOfCountry(countryCode)].common.units

export const getUserCurrency = (countryCode?: string | null) => getUserUnits(countryCode).currencySymbol
