/*
 * Describes Vestiaire to the frame that runs the sites, joining its pages, calls, login,
 * categories and demo data in one record. The demo part fills in what a listing needs beyond the
 * shared data: a colour, a shipping address and, when there are some, close-up photos.
 */
import { brandByNumber } from '../../catalogue/brands'
import type { SessionSite } from '../frame/Site'
import { extractionEndpoints } from './extractionEndpoints'
import { productPages } from './productPages'
import { addressesOf } from './secondApi'
import { vestiaireCalls } from './vestiaireCalls'
import { demoColor, vestiaireSize } from './vestiaireFields'
import { vestiaireTree } from './vestiaireTree'

export const vestiaireSite: SessionSite = {
  name: 'Vestiaire Collective',
  colour: '#a63c0c',
  // The route in productPages accepts digits before ".shtml", so a listing's identifier must be
  // numeric for its page to be found.
  listingPath: (id) => `/${id}.shtml`,
  login: {
    paths: ['/login'],
    cookies: ['EZBO_SESSION_vdclive', 'vc_uid', 'vc_sunco', 'vc_botmind'],
    credentials: { 'vestiaire-api': { header: '__session' } },
  },
  switches: {
    review: { label: 'Hold new listings in review' },
    noAddresses: { label: 'No shipping addresses' },
  },
  pages: productPages,
  calls: vestiaireCalls,
  endpoints: [extractionEndpoints],
  // The web API knows no fields by category: they stand on a draft's submit page.
  catalogue: { tree: vestiaireTree, fields: () => ({}), mapSize: vestiaireSize, brandValue: brandByNumber },
  demo: {
    answers: ({ look: [, color] }) => [demoColor(color)],
    complete({ vestiaire: { overrides, marketplaceSpecifics } }, _row, { account, closeUps }) {
      // The address must come from the same account, because identifiers are built from the
      // account's own.
      marketplaceSpecifics.shipping = String(addressesOf(account)[0]?.addressId)
      if (closeUps.length === 0) return
      overrides.images = [...(overrides.images ?? []), ...closeUps]
      // The statement about the photos is made only when close-ups were added.
      marketplaceSpecifics.extraInfo = { myPhotosMeetRequirements: true }
    },
  },
}
