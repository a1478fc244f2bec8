import type { Brand } from '../../pages/renderPage'

export interface SiteLogin {
  /** The log-in page and the sign-up page, which are one here. */
  paths: string[]
  /** What the marketplace sets at a log-in. The first one names the session. */
  cookies: [string, ...string[]]
}

interface SiteFacts extends Brand {
  listingPath(id: string): string
  /** Absent where sellers connect through the web app. */
  login?: SiteLogin
}

const catalogue = {
  ebay: { name: 'eBay', colour: '#0f62c9', listingPath: (id) => `/itm/${id}` },
  etsy: { name: 'Etsy', colour: '#b8480a', listingPath: (id) => `/listing/${id}` },
  whatnot: { name: 'Whatnot', colour: '#4a4200', listingPath: (id) => `/listing/${id}` },
  poshmark: {
    name: 'Poshmark',
    colour: '#7f2533',
    listingPath: (id) => `/listing/${id}`,
    login: { paths: ['/login', '/signup'], cookies: ['jwt', '_csrf'] },
  },
  mercari: {
    name: 'Mercari',
    colour: '#4b58dc',
    listingPath: (id) => `/us/item/${id}`,
    login: { paths: ['/login', '/signup'], cookies: ['_mwus', '_mwus.sig'] },
  },
  facebook: {
    name: 'Facebook',
    colour: '#1668dc',
    listingPath: (id) => `/marketplace/item/${id}`,
    login: { paths: ['/login', '/signup'], cookies: ['xs', 'c_user'] },
  },
  depop: {
    name: 'Depop',
    colour: '#c81e00',
    listingPath: (id) => `/products/${id}`,
    login: { paths: ['/login', '/signup'], cookies: ['access_token'] },
  },
  grailed: {
    name: 'Grailed',
    colour: '#161a22',
    listingPath: (id) => `/listings/${id}`,
    login: { paths: ['/users/sign_up'], cookies: ['grailed_jwt', 'csrf_token'] },
  },
  kidizen: {
    name: 'Kidizen',
    colour: '#a8326e',
    listingPath: (id) => `/items/${id}`,
    login: { paths: ['/login'], cookies: ['_kidizen_session'] },
  },
  shopify: {
    name: 'Shopify',
    colour: '#3d6b21',
    listingPath: (id) => `/products/${id}`,
    login: {
      paths: ['/store/:store'],
      cookies: ['_secure_admin_session_id', '_secure_admin_session_id_csrf'],
    },
  },
  vestiaire: {
    name: 'Vestiaire Collective',
    colour: '#a63c0c',
    listingPath: (id) => `/${id}.shtml`,
    login: { paths: ['/login'], cookies: ['EZBO_SESSION_vdclive', 'vc_uid', 'vc_sunco', 'vc_botmind'] },
  },
  vinted: {
    name: 'Vinted',
    colour: '#00707a',
    listingPath: (id) => `/items/${id}-item`,
    login: {
      paths: ['/member/signup/select_type'],
      cookies: ['_vinted_fr_session', 'access_token_web', 'refresh_token_web', 'cf_clearance'],
    },
  },
} satisfies Record<string, SiteFacts>

export type SiteName = keyof typeof catalogue

export const SITES: Record<SiteName, SiteFacts> = catalogue

export function isSiteName(name: string): name is SiteName {
  return Object.hasOwn(SITES, name)
}

/** A marketplace may have several hosts ("ebay.localhost", "ebay-uk.localhost"): all reach its one site. */
export function siteOfHost(hostname: string): SiteName | undefined {
  return hostname.endsWith('.localhost') ? hostname.split(/[.-]/).find(isSiteName) : undefined
}
