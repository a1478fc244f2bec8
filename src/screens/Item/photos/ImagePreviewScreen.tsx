/*
 * Shows one uploaded photo large, without the editor. The undo button appears only if useOpenPhoto
 * both offers undoing and has an original to return to.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Page } from '#/components/layout/Page'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { LargePhoto } from './LargePhoto'
import { useOpenPhoto } from './useOpenPhoto'

export function ImagePreviewScreen({ route }: ScreenProps<'ImagePreview'>) {
  const { media, offersUndo, hasOriginal, undoAll } = useOpenPhoto(route.params)
  // Covers absent media too: its status is then undefined, which is not 'uploaded'.
  if (media?.status !== 'uploaded') return null

  return (
    <Page safeArea>
      <LargePhoto media={media} />
      {offersUndo && hasOriginal && (
        <Container gap="x2">
          <Btn outlineBlue text="Undo All Image Edits" onPress={undoAll} />
          <Txt.Hint align="center">Returns and saves your original image</Txt.Hint>
        </Container>
      )}
    </Page>
  )
}
