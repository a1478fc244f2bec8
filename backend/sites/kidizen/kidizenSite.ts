/*
 * Describes Kidizen to the frame, with a log-in recognised by a single cookie. The demo answers
 * the required gender with an identifier made up as kidizenFields makes it, field name first.
 */
import { brandByNumber } from '../../catalogue/brands'
import type { SessionSite } from '../frame/Site'
import { kidizenCalls } from './kidizenCalls'
import { kidizenFields, kidizenSize } from './kidizenFields'
import { kidizenTree } from './kidizenTree'

export const kidizenSite: SessionSite = {
  name: 'Kidizen',
  colour: '#a8326e',
  listingPath: (id) => `/items/${id}`,
  login: { paths: ['/login'], cookies: ['_kidizen_session'] },
  calls: kidizenCalls,
  catalogue: { tree: kidizenTree, fields: kidizenFields, mapSize: kidizenSize, brandValue: brandByNumber },
  demo: { answers: () => [['gender', 'gender:unisex']] },
}
