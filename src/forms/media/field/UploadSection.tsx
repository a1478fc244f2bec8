/*
 * Offers the upload button and a sheet with two sources, camera and library. Both sources go
 * through `add`, which clears the last failure, runs the picker and shows the message if the
 * promise rejects. The new photos do not pass through here: they reach the parent by way of the
 * store and come back only as `isFull`.
 */
import { useState } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { CloseBtn } from '#/components/Popup/CloseBtn'
import { OverlayView } from '#/components/Popup/OverlayView'
import { borderRadius, colors } from '#/components/theme'
import { handleException } from '#/core/errors/handleException'
import { MAX_NUMBER_OF_IMAGES } from '#/model/marketplaces/limits'

const LIMITS = `(max ${MAX_NUMBER_OF_IMAGES.general} images and 15mb file size limit)`

interface Props {
  isFull: boolean
  /**
   * Without a number, `addPhotos` falls back to the general limit. A `maxFiles` of undefined
   * therefore passes through unharmed.
   */
  onSelectImages: (maxFiles?: number) => Promise<void>
  onOpenCamera: () => Promise<void>
  overrideMarketplaceLimit?: number
  customInfoMessage?: string
}

export function UploadSection({
  isFull,
  onSelectImages,
  onOpenCamera,
  overrideMarketplaceLimit: maxFiles,
  customInfoMessage = LIMITS,
}: Props) {
  // The sheet stays open under the picker, so that the next photo is one press away.
  const [isOpen, setOpen] = useState(false)
  const [failure, setFailure] = useState<string>()
  // Setting state while rendering makes React render again at once, before the sheet is painted.
  // The test of `isOpen` ends this after one round; without it the component would loop.
  if (isFull && isOpen) setOpen(false)

  const close = () => setOpen(false)
  // Built once and placed in one of two spots: inside the sheet while that is open, where it would
  // otherwise be covered, and under the hint when it is closed.
  const alert = failure && <Alert error title="Error:" text={failure} onClose={() => setFailure(undefined)} />

  // A cancelled picker resolves and shows nothing. A rejection may come after some photos were
  // added, so a message here does not mean that none were.
  function add(pick: () => Promise<void>) {
    setFailure(undefined)
    pick().catch((error) => setFailure(handleException(error).message))
  }

  return (
    <Container
      gap="x3"
      padding="x4"
      borderRadius={borderRadius.strong}
      borderWidth={1}
      borderColor={colors.blackLightPlus2}
      style={{ borderStyle: 'dashed' }}
    >
      <Btn
        primary
        text={maxFiles === 1 ? 'Upload Photo' : 'Upload Photo(s)'}
        testID="upload-button"
        disabled={isFull}
        onPress={() => setOpen(true)}
      />
      <Txt.Hint align="center">{customInfoMessage}</Txt.Hint>
      {isOpen ? (
        <OverlayView onBackdropPress={close} accessibilityLabel="Add Photos">
          <CloseBtn onPress={close} />
          <Container padding="x4" gap="x2">
            {alert}
            <Btn outlinePrimary iconName="camera" text="Take Photo" onPress={() => add(onOpenCamera)} />
            <Btn
              outlinePrimary
              iconName="folder"
              text="Choose From Library"
              onPress={() => add(() => onSelectImages(maxFiles))}
            />
          </Container>
        </OverlayView>
      ) : (
        alert
      )}
    </Container>
  )
}
