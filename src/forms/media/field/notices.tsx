/*
 * Turns the state of a field's photos into messages: one warning about their number, and errors
 * for those that failed. Both components keep no state and derive their text from the props.
 */
import { groupBy } from 'es-toolkit'
import { Alert } from '#/components/messages/Alert'
import { getImgLimitMsg } from '#/item/validation/photoMessages'
import type { MediaItem } from '../store/MediaItem'
import { withStatus } from '../store/mediaSelectors'

export function WarningMsg({
  imagesLength,
  marketplaceID,
}: {
  imagesLength: number
  marketplaceID?: string
}) {
  const text = getImgLimitMsg(imagesLength, marketplaceID)
  return text ? <Alert warning text={text} testID="photo-limit-warning" /> : null
}

const photos = (count: number) => (count === 1 ? '1 photo' : `${count} photos`)

/**
 * Upload failures are listed before failed background removals.
 */
const FAILURES = [
  { status: 'error', title: (count: number) => `${photos(count)} could not be uploaded.` },
  { status: 'bgr_error', title: (count: number) => `The background of ${photos(count)} was not removed.` },
] as const

/** Why photos failed, for which their thumbnails have no room. Each reason is told once, with its own count. */
export function PhotoFailures({ media }: { media: readonly MediaItem[] }) {
  return FAILURES.flatMap(({ status, title }) => {
    // Photos are grouped by `rawMessage`, but the text shown is the `message` of the last photo in
    // each group. Three failed uploads, two with the same reason, give two alerts, with counts of
    // 2 and 1.
    const byReason = groupBy(withStatus(media, status), ({ error }) => error?.rawMessage ?? '')
    return Object.entries(byReason).map(([reason, failed]) => (
      <Alert key={status + reason} error title={title(failed.length)} text={failed.at(-1)?.error?.message} />
    ))
  })
}
