import type { MediaStore } from '../store/createMediaStore'
import { allWithStatus, isBusy } from '../store/mediaSelectors'
import type { MediaDependencies } from './MediaDependencies'
import { removeBackground } from './removeBackground'
import { uploadFile } from './uploadFile'
import { prepareUpload } from './uploadForms'

/** The most uploads at a time over all fields, and likewise the most background removals. */
const MEDIA_UPLOADING_THRESHOLD = 3

const QUEUES = [
  { waiting: 'pending', running: 'uploading', start: uploadFile },
  { waiting: 'bgr_queued', running: 'bgr_processing', start: removeBackground },
] as const

/** Works off both queues until it is stopped. Each start changes the store, which starts the next photo. */
export function runQueues(store: MediaStore, dependencies: MediaDependencies): () => void {
  function startNext() {
    for (const { waiting, running, start } of QUEUES) {
      const [next] = allWithStatus(store.getState(), waiting)
      const hasRoom = allWithStatus(store.getState(), running).length < MEDIA_UPLOADING_THRESHOLD
      if (next && hasRoom) start(dependencies, next.fieldName, next.media)
    }
    for (const { media } of allWithStatus(store.getState(), 'pending').slice(0, MEDIA_UPLOADING_THRESHOLD)) {
      prepareUpload(dependencies.device, media.file)
    }
  }
  const stop = store.subscribe(startNext)
  startNext()
  return stop
}

/** Tells how many backgrounds were removed, once all work has come to rest. A failed one counts when it is mended. */
export function watchRemovals(store: MediaStore, onBatchDone: (count: number) => void): () => void {
  const batch = new Set<string>()
  return store.subscribe(() => {
    const state = store.getState()
    for (const { media } of allWithStatus(state, 'bgr_processing')) batch.add(media.uid)
    if (batch.size === 0 || isBusy(state)) return

    const done = allWithStatus(state, 'uploaded').filter(
      // A marketplace's list may hold the unchanged photo under the same `uid`.
      ({ media }) => media.data?.originalImageMetadata && batch.delete(media.uid),
    )
    if (done.length > 0) onBatchDone(done.length)
  })
}
