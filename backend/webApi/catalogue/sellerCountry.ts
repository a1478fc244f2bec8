import type { Country } from '../../catalogue/Country'
import type { WebApiEnv } from '../WebApi'

/** From the profile: the app's requests do not name it, or always say "US". */
export function sellerCountry({ documents, seller }: WebApiEnv['Variables']): Country {
  return documents.get<{ countryCode?: string }>(`users/${seller.uid}`)?.countryCode === 'UK' ? 'UK' : 'US'
}
