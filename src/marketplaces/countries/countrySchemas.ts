import { string } from 'yup'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'

const MARK = '[tralix-error]'

/** Marks a message for the seller, so that it can be told from the validator's own texts. */
export const typeTralixError = (message: string) => `${MARK}${message}`

export const extractTralixError = (text: string, fallback: string) =>
  text.startsWith(MARK) ? text.slice(MARK.length) : fallback

const { whatnot, vinted } = errorMessagesDict

export const commonCountryCodesSchema = string().oneOf(['US', 'UK', 'ES', 'IT'])

export const depopCountryCodesSchema = string().oneOf(['us', 'gb', 'it']).default('us')

export const etsyCountryCodesSchema = string().oneOf(['US', 'GB']).default('US')

export const facebookCountryCodesSchema = string().oneOf(['US', 'GB', 'IT', 'ES']).default('US')

export const whatnotCountryCodesSchema = string()
  .oneOf(['GB', 'US', 'CA'], typeTralixError(whatnot.notSupportedCountry))
  .required(typeTralixError(whatnot.notAllowedForSelling))

export const whatnotCurrencyCodesSchema = string()
  .oneOf(['GBP', 'USD', 'EUR'], typeTralixError(whatnot.notSupportedCurrency))
  .required(typeTralixError(whatnot.notAllowedForSelling))

export const vintedCountryCodesSchema = string()
  .oneOf(['UK', 'US'], typeTralixError(vinted.notSupportedCountry))
  .required()

export const vintedCurrencyCodesSchema = string()
  .oneOf(['GBP', 'USD'], typeTralixError(vinted.notSupportedCurrency))
  .required()
