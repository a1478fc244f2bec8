/*
 * Reaches the currency symbol through the country's language, so an unknown country gets '$'.
 */
import { languageOfCountry } from './languages'
import { resources } from './resources'

export const getUserCurrency = (countryCode?: string | null) =>
  resources[languageOfCountry(countryCode)].common.units.currencySymbol
