import {
  type CollectionReference,
  disableNetwork,
  doc,
  enableNetwork,
  onSnapshot,
  runTransaction,
  setDoc,
  Timestamp,
  type Transaction,
} from 'firebase/firestore'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { awaitWrite } from '#/core/firebase/awaitWrite'
import type { AppLogger } from '#/core/logging/createLogger'
import { RANDOM_STR_FULL_DICT, randomStr } from '#/core/text/randomStr'
import type { UserLabel } from '#/model/UserLabel'
import { defaultMQLabel } from './defaultMQLabel'
import type { LabelsActions } from './labelsState'

interface Dependencies {
  /** Absent while nobody is signed in. */
  labelsCollection: CollectionReference | undefined
  logger: AppLogger
}

const LABEL_ID_LENGTH = 20
const NOT_SIGNED_IN = 'User not authenticated. Labels not available'

const noNetwork = () => new TralixError(errorMessagesDict.networkError, { allowRetry: true })

/**
 * A transaction, because a plain write shows before the server has taken it and stays queued after it was
 * reported as failed: saving again would then make the label twice.
 */
const commit = ({ firestore }: CollectionReference, write: (transaction: Transaction) => unknown) =>
  awaitWrite(runTransaction(firestore, async (transaction) => write(transaction), { maxAttempts: 1 }))

/** No operation rejects: a failure goes into the store. */
export function LabelsAPI({ labelsCollection, logger }: Dependencies, actions: LabelsActions) {
  const handle = (error: unknown, log: AppLogger) => handleException(error, undefined, log)

  /** Replaces the whole document; an empty `id` makes a new label. Resolves to nothing after a failure. */
  async function saveLabel(given: UserLabel): Promise<UserLabel | undefined> {
    const log = logger.extend('addLabel')
    if (!labelsCollection) return void log.debug(NOT_SIGNED_IN)

    const label: UserLabel = {
      ...given,
      id: given.id || randomStr(LABEL_ID_LENGTH, RANDOM_STR_FULL_DICT),
      name: given.name.trim(),
      [given.createdAt ? 'updatedAt' : 'createdAt']: Timestamp.now(),
    }
    log.debug('Saving label', { label })
    try {
      await commit(labelsCollection, (transaction) => transaction.set(doc(labelsCollection, label.id), label))
      log.debug('Label saved')
      return label
    } catch (error) {
      log.debug('Error saving label', { error })
      actions.setWriteError(handle(error, log))
    }
  }

  /** Writes the built-in label. Nobody waits for it, so offline it may stay queued. */
  function saveMQLabel(): void {
    if (!labelsCollection) return
    setDoc(doc(labelsCollection, defaultMQLabel.id), defaultMQLabel).catch((error) => handle(error, logger))
  }

  /** Resolves to whether the label is gone. */
  async function deleteLabel(id: string): Promise<boolean> {
    const log = logger.extend('deleteLabel')
    if (!labelsCollection || !id) {
      log.debug(labelsCollection ? 'Label ID not defined. Label cannot be deleted' : NOT_SIGNED_IN)
      return false
    }
    try {
      await commit(labelsCollection, (transaction) => transaction.delete(doc(labelsCollection, id)))
      return true
    } catch (error) {
      actions.setWriteError(handle(error, log))
      return false
    }
  }

  /** Gives the function that stops the listener. */
  function watchChanges(): () => void {
    const log = logger.extend('watchChanges')
    if (!labelsCollection) {
      log.debug(NOT_SIGNED_IN)
      return () => {}
    }
    actions.setLoading()
    let hasServerAnswered = false
    return onSnapshot(
      labelsCollection,
      { includeMetadataChanges: true },
      ({ docs, metadata }) => {
        if (metadata.hasPendingWrites) return log.debug('Labels still have pending writes')
        // Offline, the client answers from an empty cache, which would read as a seller without labels.
        if (metadata.fromCache) {
          if (!hasServerAnswered) actions.setError(handle(noNetwork(), log))
          return
        }
        hasServerAnswered = true
        log.debug('Mapping labels')
        actions.setLabels(docs.map((label) => ({ ...(label.data() as UserLabel), id: label.id })))
        log.debug('Labels mapped', { count: docs.length })
      },
      (error) => actions.setError(handle(error, log)),
    )
  }

  /** After failed attempts the client pauses for up to a minute, and a new listener does not end that pause. */
  function reconnect(): void {
    if (!labelsCollection) return
    const { firestore } = labelsCollection
    // The client carries out both in order, and before a listener that is opened next.
    Promise.all([disableNetwork(firestore), enableNetwork(firestore)]).catch((error) => handle(error, logger))
  }

  return { saveLabel, saveMQLabel, deleteLabel, watchChanges, reconnect }
}
