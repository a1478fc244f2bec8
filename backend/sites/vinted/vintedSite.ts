import type { SessionSite } from '../frame/Site'

export const vintedSite: SessionSite = {
  name: 'Vinted',
  colour: '#00707a',
  listingPath: (id) => `/items/${id}-item`,
  login: {
    paths: ['/member/signup/select_type'],
    cookies: ['_vinted_fr_session', 'access_token_web', 'refresh_token_web', 'cf_clearance'],
  },
  calls: null,
  catalogue: null,
  demo: {
    // It takes a brand that its catalogue does not know.
    complete({ vinted }, { brand }) {
      vinted.overrides.brand = brand
    },
  },
}
