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

const FAILURES = [
  { status: 'error', title: (count: number) => `${photos(count)} could not be uploaded.` },
  { status: 'bgr_error', title: (count: number) => `The background of ${photos(count)} was not removed.` },
] as const

/** Why photos failed, for which their thumbnails have no room. */
export function PhotoFailures({ media }: { media: readonly MediaItem[] }) {
  return FAILURES.map(({ status, title }) => {
    const failed = withStatus(media, status)
    const reason = failed.at(-1)?.error?.message
    return failed.length > 0 && <Alert key={status} error title={title(failed.length)} text={reason} />
  })
}
