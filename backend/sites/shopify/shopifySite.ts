import type { SessionSite } from '../frame/Site'

export const shopifySite: SessionSite = {
  name: 'Shopify',
  colour: '#3d6b21',
  listingPath: (handle) => `/products/${handle}`,
  slugOf: ({ title }) => title,
  login: {
    paths: ['/store/:store'],
    cookies: ['_secure_admin_session_id', '_secure_admin_session_id_csrf'],
    credentials: { 'shopify-uploads': 'signature' },
  },
  calls: null,
  catalogue: null,
  demo: null,
}
