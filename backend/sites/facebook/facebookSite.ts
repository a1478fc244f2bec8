import type { SessionSite } from '../frame/Site'

export const facebookSite: SessionSite = {
  name: 'Facebook',
  colour: '#1668dc',
  listingPath: (id) => `/marketplace/item/${id}`,
  login: { paths: ['/login', '/signup'], cookies: ['xs', 'c_user'] },
  calls: null,
  catalogue: null,
  demo: null,
  config: {
    getRootComponentEditLimit: {
      reservoir: 60,
      reservoirRefreshAmount: 60,
      reservoirRefreshInterval: 60_000,
    },
  },
}
