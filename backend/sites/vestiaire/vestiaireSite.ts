import type { SessionSite } from '../frame/Site'

export const vestiaireSite: SessionSite = {
  name: 'Vestiaire Collective',
  colour: '#a63c0c',
  listingPath: (id) => `/${id}.shtml`,
  login: {
    paths: ['/login'],
    cookies: ['EZBO_SESSION_vdclive', 'vc_uid', 'vc_sunco', 'vc_botmind'],
    credentials: { 'vestiaire-api': { header: '__session' } },
  },
  calls: null,
  catalogue: null,
  demo: {
    // It takes a brand that its catalogue does not know.
    complete({ vestiaire }, { brand }) {
      vestiaire.overrides.brand = brand
    },
  },
}
