/*
 * Gathers what the shared site frame needs to run this site: its look, addresses, login, calls and
 * catalogue.
 */
import { randomBytes } from 'node:crypto'
import { brandByName } from '../../catalogue/brands'
import type { SessionSite } from '../frame/Site'
import { poshmarkCalls } from './poshmarkCalls'
import { poshmarkFields, poshmarkSize } from './poshmarkFields'
import { poshmarkTree } from './poshmarkTree'

export const poshmarkSite: SessionSite = {
  name: 'Poshmark',
  colour: '#7f2533',
  listingPath: (id) => `/listing/${id}`,
  // Twelve random bytes make 24 hex digits.
  newListingId: () => randomBytes(12).toString('hex'),
  login: { paths: ['/login', '/signup'], cookies: ['jwt', '_csrf'] },
  calls: poshmarkCalls,
  catalogue: { tree: poshmarkTree, fields: poshmarkFields, mapSize: poshmarkSize, brandValue: brandByName },
  demo: {
    // The demo's original price is twice the asking price, rounded to whole dollars: 12.25 gives
    // 24.5 and so "25".
    complete({ poshmark }, { money: [price] }) {
      poshmark.marketplaceSpecifics.originalPrice = String(Math.round(price * 2))
    },
  },
}
