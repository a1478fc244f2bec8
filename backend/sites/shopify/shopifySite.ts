/*
 * Describes the Shopify site as one object: its log-in, its switches for refusals, and the pages,
 * calls and category tree that other modules build. sites.ts lists it, and sitesServer.ts mounts
 * its routes.
 */
import { brandByName } from '../../catalogue/brands'
import type { SessionSite } from '../frame/Site'
import { shopifyCalls } from './shopifyCalls'
import { shopifyPages } from './shopifyPages'
import { shopifyTree } from './shopifyTree'

/**
 * The end that both GraphQL addresses share, as in `/admin/internal/web/graphql/core`, so one text
 * fits either.
 */
const GRAPHQL = '/graphql/core'

/**
 * Returns a function because a response's body can be read only once, so each refused request
 * needs a new one. `Response.json` answers with 200 by default.
 */
const failure = (message: string, code: string) => () =>
  Response.json({ errors: [{ message, extensions: { code } }] })

export const shopifySite: SessionSite = {
  name: 'Shopify',
  colour: '#3d6b21',
  listingPath: (handle) => `/products/${handle}`,
  slugOf: ({ title }) => title,
  login: {
    paths: ['/login', '/store/:store'],
    cookies: ['_secure_admin_session_id', '_secure_admin_session_id_csrf'],
    credentials: { 'shopify-uploads': 'signature' },
  },
  switches: {
    throttled: {
      label: 'Throttled, with the status 200',
      request: GRAPHQL,
      answer: failure('Throttled', 'THROTTLED'),
    },
    accessDenied: {
      label: 'Access denied, with the status 200',
      request: GRAPHQL,
      answer: failure('Access denied', 'ACCESS_DENIED'),
    },
    unsupportedBrowser: { label: 'The browser is not supported' },
    secondLocation: { label: 'The store has a second location' },
    noShippingLocation: { label: 'No location ships inventory' },
  },
  pages: shopifyPages,
  calls: shopifyCalls,
  catalogue: { tree: shopifyTree, fields: () => ({}), mapSize: () => ({}), brandValue: brandByName },
}
