import { doc, getDocFromServer } from 'firebase/firestore'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { getLocalUserId } from '#/core/session/localSession'
import type { Item } from '#/model/item/Item'
import { getItemPath } from '../document/getItemPath'
import type { ItemDependencies } from '../ItemDependencies'
import { settleAttempts } from '../listing/attempts/settleAttempts'
import { ItemService } from '../load/ItemService'

/** One item fresh from the server, as the editor would show it. */
export async function getItem(dependencies: ItemDependencies, itemID: string): Promise<Item> {
  const userID = getLocalUserId()
  if (!userID) throw new TralixError(errorMessagesDict.unauthorized)

  const path = getItemPath({ userID, itemID })
  await settleAttempts(dependencies, path)
  const stored = (await getDocFromServer(doc(dependencies.database, path))).data()
  if (!stored) throw new TralixError(errorMessagesDict.errors.itemNotFound)
  return ItemService(dependencies).afterLoad(stored)
}
