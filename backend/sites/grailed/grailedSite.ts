import type { SessionSite } from '../frame/Site'

export const grailedSite: SessionSite = {
  name: 'Grailed',
  colour: '#161a22',
  listingPath: (id) => `/listings/${id}`,
  login: {
    paths: ['/users/sign_up'],
    cookies: ['grailed_jwt', 'csrf_token'],
    credentials: { 'grailed-media': 'signature' },
    accountIdIn: ({ path }) => /^\/api\/users\/(\d+)\/wardrobe/.exec(path)?.[1],
  },
  calls: null,
  catalogue: null,
  demo: null,
}
