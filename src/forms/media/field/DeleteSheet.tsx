/*
 * Asks for confirmation before a photo is deleted, with a second button for deleting all photos if
 * the caller supplies that action. The sheet removes nothing itself: it calls the given callbacks,
 * and the owner closes it through `onClose`.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { CloseBtn } from '#/components/Popup/CloseBtn'
import { OverlayView } from '#/components/Popup/OverlayView'
import type { MediaItem } from '../store/MediaItem'
import { ImagePreview } from './ImagePreview'

interface Props {
  media: MediaItem
  onDelete: () => void
  /** Absent when the photo is the only one. */
  onDeleteAll?: () => void
  onClose: () => void
}

export function DeleteSheet({ media, onDelete, onDeleteAll, onClose }: Props) {
  // The action runs before the sheet is closed. If it throws, `onClose` is not reached.
  const closingAfter = (act: () => void) => () => {
    act()
    onClose()
  }
  // The status is replaced in a copy, so the preview shows the plain picture without a loader,
  // progress bar or "Try Again" over it. The stored photo is not changed.
  return (
    <OverlayView onBackdropPress={onClose} accessibilityLabel="Delete photo?">
      <CloseBtn text="Cancel" onPress={onClose} />
      <Container padding="x4" gap="x2">
        <Container centered gap="x3" marginB="x2">
          <ImagePreview media={{ ...media, status: 'uploaded' }} />
          <Txt.Title>Delete photo?</Txt.Title>
        </Container>
        <Btn primary text="Confirm" onPress={closingAfter(onDelete)} />
        {onDeleteAll && (
          <Btn outlineBlackLightPlus1 onPress={closingAfter(onDeleteAll)}>
            <Txt.BoldError>Delete All Photos</Txt.BoldError>
          </Btn>
        )}
      </Container>
    </OverlayView>
  )
}
