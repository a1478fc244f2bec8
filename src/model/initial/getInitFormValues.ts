import type { Item } from '#/model/item/Item'
import { CURRENT_ITEM_VERSION } from '#/model/itemVersions'
import { getInitGeneralDetails } from './getInitGeneralDetails'
import { getInitListings } from './initialListings'

/** A new, unsaved item. It shares nothing with an earlier one, so the caller may change it. */
export const getInitFormValues = (origin = 'tralix'): Item => ({
  type: 'item',
  itemID: '',
  userID: '',
  version: CURRENT_ITEM_VERSION,
  origin,
  status: { notSaved: true },
  labels: [],
  generalDetails: getInitGeneralDetails(),
  listings: getInitListings(),
})
