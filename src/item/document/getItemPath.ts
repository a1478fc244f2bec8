/*
 * Builds an item's Firestore document path from its owner and identifier.
 */
import type { Item } from '#/model/item/Item'

export type ItemKey = Pick<Item, 'userID' | 'itemID'>

export const getItemPath = ({ userID, itemID }: ItemKey) => `/users/${userID}/items/${itemID}`
