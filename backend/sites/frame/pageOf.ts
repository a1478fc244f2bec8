const PAGE_SIZE = 20

/** One page of a feed. `next` is the cursor of the following one, and absent on the last. */
export function pageOf<Entry>(feed: Entry[], cursor?: string) {
  const start = Number(cursor) || 0
  const end = start + PAGE_SIZE
  return { entries: feed.slice(start, end), next: end < feed.length ? String(end) : undefined }
}
