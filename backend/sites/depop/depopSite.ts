import type { SessionSite } from '../frame/Site'

export const depopSite: SessionSite = {
  name: 'Depop',
  colour: '#c81e00',
  listingPath: (slug) => `/products/${slug}`,
  slugOf: ({ seller, title }) => `${seller} ${title}`,
  login: {
    paths: ['/login', '/signup'],
    cookies: ['access_token'],
    credentials: { 'depop-api': 'bearer', 'depop-media': 'signature' },
    accountIdIn: (request) => request.header('depop-userid'),
  },
  calls: null,
  catalogue: null,
  demo: null,
}
