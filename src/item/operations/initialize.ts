import { isEqual } from 'es-toolkit'
import { type DocumentSnapshot, doc, getDocFromServer, onSnapshot } from 'firebase/firestore'
import { concatMap, distinctUntilChanged, Observable, of } from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { getLocalUserId } from '#/core/session/localSession'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { StoredItem } from '#/model/item/Item'
import { getItemPath } from '../document/getItemPath'
import { online } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'
import { settleAttempts } from '../listing/attempts/settleAttempts'
import { ItemService } from '../load/ItemService'
import { forgetCreation } from './createItem'
import { putStatusBack } from './statusDuringCopy'

/** Starts a new item, or follows a stored one, until the function that it gives is called. */
export function initialize(dependencies: ItemDependencies, itemID: string): () => void {
  const { actions, logger } = dependencies

  function fail(error: unknown) {
    const { message } = handleException(error, undefined, logger)
    actions.loadFailed(new TralixError(message))
  }

  // One snapshot at a time, in order. One that fails does not end the stream.
  async function load(stored: StoredItem | Error) {
    try {
      if (stored instanceof Error) throw stored
      const item = await ItemService(dependencies).afterLoad(stored)
      return () => {
        logger.debug('Item snapshot received')
        actions.initialize(item)
      }
    } catch (error) {
      return () => fail(error)
    }
  }

  actions.loadingStart()
  forgetCreation(dependencies)
  const versions: Observable<StoredItem | Error> =
    itemID === 'new' ? of(getInitFormValues()) : follow(dependencies, itemID)
  const subscription = versions
    .pipe(distinctUntilChanged(isEqual), concatMap(load))
    .subscribe((deliver) => deliver())
  return () => subscription.unsubscribe()
}

function follow(dependencies: ItemDependencies, itemID: string) {
  const path = getItemPath({ userID: getLocalUserId(), itemID })
  const reference = doc(dependencies.database, path)
  let isSettled = false

  return new Observable<StoredItem | Error>((subscriber) => {
    const report = (error: Error) => subscriber.next(error)

    // Offline, the client cannot tell a missing document from one that it has not seen.
    async function confirmMissing() {
      const snapshot = await online(getDocFromServer(reference))
      if (!snapshot.exists()) throw new TralixError(errorMessagesDict.errors.itemNotFound)
    }

    function receive(snapshot: DocumentSnapshot) {
      // The client shows a write before the database has taken it. The form would count its edits as
      // stored, and lose them when the write is refused.
      if (snapshot.metadata.hasPendingWrites && isSettled) return
      const stored = snapshot.data()
      if (!stored) return void confirmMissing().catch(report)
      subscriber.next(stored)
      if (isSettled) return
      isSettled = true
      void settleAttempts(dependencies, path)
      void putStatusBack(dependencies, path, stored.dateLastModified)
    }

    return onSnapshot(reference, { includeMetadataChanges: true }, receive, report)
  })
}
