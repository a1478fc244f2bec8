import type { SessionSite } from '../frame/Site'

export const kidizenSite: SessionSite = {
  name: 'Kidizen',
  colour: '#a8326e',
  listingPath: (id) => `/items/${id}`,
  login: { paths: ['/login'], cookies: ['_kidizen_session'] },
  calls: null,
  catalogue: null,
  demo: null,
}
