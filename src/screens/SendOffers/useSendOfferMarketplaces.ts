/*
 * Looks up the marketplaces that take offers for the current session's country code.
 */
import { useCountryCode } from '#/core/session/useCountryCode'
import { getSendOfferMarketplaces } from '#/model/marketplaces/marketplacesByCountry'

export const useSendOfferMarketplaces = () => getSendOfferMarketplaces({ countryCode: useCountryCode() })
