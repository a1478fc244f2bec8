import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { getLocalUserId } from '#/core/session/localSession'
import type { Item } from '#/model/item/Item'
import { getItemPath } from '../document/getItemPath'
import { inTransaction } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'
import { settleAttempts } from '../listing/attempts/settleAttempts'
import { ItemService } from '../load/ItemService'

/** One item fresh from the server, as the editor would show it. */
export async function getItem(dependencies: ItemDependencies, itemID: string): Promise<Item> {
  const userID = getLocalUserId()
  if (!userID) throw new TralixError(errorMessagesDict.unauthorized)

  const path = getItemPath({ userID, itemID })
  await settleAttempts(dependencies, path)
  // While a listener is open on the document, `getDocFromServer` gives what that last heard.
  const stored = await inTransaction(dependencies, path, () => [])
  return ItemService(dependencies).afterLoad(stored)
}
