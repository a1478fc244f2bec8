import type { ApiSite } from '../frame/Site'

export const whatnotSite: ApiSite = {
  name: 'Whatnot',
  colour: '#4a4200',
  listingPath: (id) => `/listing/${id}`,
  connectionDocument: ({ id, username, email }, { country }) => ({
    user: { id, username, email },
    ...(country === 'UK'
      ? { countryCode: 'GB', currencyCode: 'GBP' }
      : { countryCode: 'US', currencyCode: 'USD' }),
  }),
  termsOf: ({ whatnot }) => ({
    terms: whatnot?.marketplaceSpecifics,
    price: whatnot?.marketplaceSpecifics?.pricing?.details?.buyItNow?.price,
  }),
  catalogue: null,
  demo: null,
}
