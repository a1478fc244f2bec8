import { languageOfCountry } from './languages'
import { resources } from './resources'

/** The help centre and the legal pages of a seller's country. */
export const getUserLinks = (countryCode?: string | null) =>
  resources[languageOfCountry(countryCode)].common.links
