/*
 * Shows one photo large, with buttons to edit it, undo all edits or try a failed upload again.
 * Edit opens the photo editor, waits for the edited file and uploads it as the same media item. An
 * error on that way, from the editor or the upload call, becomes the alert text.
 */
import { useState } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import { Page } from '#/components/layout/Page'
import { Alert } from '#/components/messages/Alert'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { handleException } from '#/core/errors/handleException'
import { PhotoFailures } from '#/forms/media/field/notices'
import { isMediaUploaded } from '#/forms/media/store/MediaItem'
import { getImageURLToList } from '#/model/images/imageURLs'
import { usePhotoEditor } from './editor/usePhotoEditor'
import { LargePhoto } from './LargePhoto'
import { useOpenPhoto } from './useOpenPhoto'

export function ImageEditorScreen({ route }: ScreenProps<'ImageEditor'>) {
  const { media, mediaAPI, offersUndo, hasOriginal, undoAll } = useOpenPhoto(route.params)
  const { openEditor, editor } = usePhotoEditor()
  const [failure, setFailure] = useState<string>()
  // Comes after the hooks, which have to run on each render.
  if (!media) return null
  // An upload that ended after an undo, or after the upload of a later edit, would overrule it.
  const isUploading = media.status === 'uploading'

  const edit = async () => {
    // The editor starts from the uploaded picture's address, so there must be one.
    if (!isMediaUploaded(media)) return
    setFailure(undefined)
    try {
      const edited = await openEditor(getImageURLToList(media.data))
      // The editor ended without a result, so the photo stays as it is.
      if (!edited) return
      // A photo with no id and the uid 'a1' is sent as a1.jpeg.
      const name = media.data.id ?? `${media.uid}.jpeg`
      // The edited picture is square, so its width is its largest dimension too.
      const file = { uri: edited.image, type: 'image/jpeg', name, maxDimension: edited.width }
      // The spread keeps the uid, so the upload replaces this photo rather than adding one.
      await mediaAPI.uploadFile({ ...media, preview: file.uri, file })
    } catch (error) {
      setFailure(handleException(error, 'There was an error editing the photo').message)
    }
  }

  return (
    <Container fill>
      <Page>
        <Txt.Title role="heading" aria-level={2}>
          Image Editor
        </Txt.Title>
        <LargePhoto media={media} />
        {failure ? <Alert error text={failure} /> : null}
        <PhotoFailures media={[media]} />
      </Page>
      <BottomBar>
        {offersUndo && (
          <Btn outlinePrimary fill text="Undo All" disabled={!hasOriginal || isUploading} onPress={undoAll} />
        )}
        {media.status === 'error' ? (
          <Btn primary fill text="Try Again" onPress={() => mediaAPI.uploadFile(media)} />
        ) : (
          <Btn primary fill text="Edit" disabled={isUploading} onPress={edit} />
        )}
      </BottomBar>
      {editor}
    </Container>
  )
}
