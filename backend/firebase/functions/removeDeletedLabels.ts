/*
 * Listens to commits and, when a label's document is gone, takes its ID out of the seller's items.
 */
import type { Documents } from '../documents/Documents'

const LABEL_PATH = /^users\/([^/]+)\/labels\/([^/]+)$/

/** From now on, a label that is deleted comes off every item of its seller. */
export function removeDeletedLabels(documents: Documents): void {
  function takeOff(uid: string, labelID: string) {
    const items = `users/${uid}/items`
    for (const { id, data } of documents.list(items)) {
      if (!Array.isArray(data.labels) || !data.labels.includes(labelID)) continue
      documents.update(`${items}/${id}`, { labels: data.labels.filter((other) => other !== labelID) })
    }
  }

  documents.onCommit((changes) => {
    for (const { path, after } of changes) {
      const [, uid, labelID] = LABEL_PATH.exec(path) ?? []
      // Without `after`, the document was deleted. The updates made here are to items, whose paths
      // do not match, so they set off no further round.
      if (uid && labelID && !after) documents.transaction(() => takeOff(uid, labelID))
    }
  })
}
