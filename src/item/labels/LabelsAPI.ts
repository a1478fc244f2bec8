import { type CollectionReference, deleteDoc, doc, onSnapshot, setDoc, Timestamp } from 'firebase/firestore'
import { handleException } from '#/core/errors/handleException'
import { awaitWrite } from '#/core/firebase/awaitWrite'
import type { AppLogger } from '#/core/logging/createLogger'
import { RANDOM_STR_FULL_DICT, randomStr } from '#/core/text/randomStr'
import type { LabelsActions } from './labelsState'
import type { UserLabel } from './UserLabel'

interface Dependencies {
  /** Absent while nobody is signed in. */
  labelsCollection: CollectionReference | undefined
  logger: AppLogger
}

const LABEL_ID_LENGTH = 20
const NOT_SIGNED_IN = 'User not authenticated. Labels not available'

/** No operation rejects: a failure goes into the store. */
export function LabelsAPI({ labelsCollection, logger }: Dependencies, actions: LabelsActions) {
  const fail = (error: unknown, log: AppLogger) => actions.setError(handleException(error, undefined, log))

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
    actions.setLoading()
    try {
      await awaitWrite(setDoc(doc(labelsCollection, label.id), label))
      log.debug('Label saved')
      return label
    } catch (error) {
      log.debug('Error saving label', { error })
      fail(error, log)
    }
  }

  /** Resolves to whether the label is gone. */
  async function deleteLabel(id: string): Promise<boolean> {
    const log = logger.extend('deleteLabel')
    if (!labelsCollection || !id) {
      log.debug(labelsCollection ? 'Label ID not defined. Label cannot be deleted' : NOT_SIGNED_IN)
      return false
    }
    // The store is not set loading: no snapshot would end that if the label is gone already.
    try {
      await awaitWrite(deleteDoc(doc(labelsCollection, id)))
      return true
    } catch (error) {
      fail(error, log)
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
    return onSnapshot(
      labelsCollection,
      { includeMetadataChanges: true },
      ({ docs, metadata }) => {
        if (metadata.hasPendingWrites) return log.debug('Labels still have pending writes')
        // Offline, the client answers from an empty cache, which would read as a seller without labels.
        if (metadata.fromCache) return
        actions.setLabels(docs.map((label) => ({ ...(label.data() as UserLabel), id: label.id })))
        log.debug('Labels mapped', { count: docs.length })
      },
      (error) => fail(error, log),
    )
  }

  return { saveLabel, deleteLabel, watchChanges }
}
