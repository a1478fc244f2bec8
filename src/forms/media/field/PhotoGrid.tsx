import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Sortable from 'react-native-sortables'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors, sizes } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useMediaAPI } from '../operations/useMediaAPI'
import type { MediaItem } from '../store/MediaItem'
import { DeleteSheet } from './DeleteSheet'
import { ImagePreview } from './ImagePreview'

const TILE_SIDE = 68

interface Props {
  fieldName: string
  media: MediaItem[]
  limit: number
  /** False while a photo is being dragged. */
  setScrollable: (isScrollable: boolean) => void
}

/** Every photo of a field: to be dragged into order, opened, tried again or deleted. */
export function PhotoGrid({ fieldName, media, limit, setScrollable }: Props) {
  const mediaAPI = useMediaAPI(fieldName)
  const navigation = useAppNavigation()
  const hasEditor = useIsFlagEnabled('MOB_PHOTO_EDITOR')
  const [deletedUID, askToDelete] = useState<string>()
  const deleted = media.find(({ uid }) => uid === deletedUID)
  // In the browser, letting go of a dragged photo is a click on it too.
  const isDragged = useRef(false)

  function press(photo: MediaItem) {
    if (isDragged.current) return
    if (photo.status === 'error') mediaAPI.uploadFile(photo)
    if (photo.status === 'bgr_error') mediaAPI.removeBackground(photo)
    if (photo.status === 'uploaded') {
      navigation.push(hasEditor ? 'ImageEditor' : 'ImagePreview', { mediaUID: photo.uid, fieldName })
    }
  }

  return (
    <GestureHandlerRootView style={styles.grid}>
      <Sortable.Flex
        gap={sizes.x2}
        itemEntering={null}
        itemExiting={null}
        inactiveItemOpacity={1}
        overDrag="none"
        onDragStart={() => {
          isDragged.current = true
          setScrollable(false)
        }}
        onDragEnd={({ order }) => {
          setScrollable(true)
          mediaAPI.sort(order(media).map(({ uid }) => uid))
        }}
        onActiveItemDropped={() => {
          isDragged.current = false
        }}
      >
        {media.map((photo, index) => (
          <View key={photo.uid} style={styles.tile} testID="photo-tile">
            <ClickableViewComponent
              accessibilityLabel={`Photo ${index + 1}${photo.error ? ', Try Again' : ''}`}
              onPress={() => press(photo)}
            >
              <ImagePreview media={photo} isOverLimit={index >= limit} />
            </ClickableViewComponent>
            <ClickableViewComponent
              accessibilityLabel="delete image"
              hitSlop={sizes.x3}
              onPress={() => isDragged.current || askToDelete(photo.uid)}
              style={styles.removeButton}
            >
              <Icon name="x" size={14} strokeWidth={2.5} />
            </ClickableViewComponent>
          </View>
        ))}
      </Sortable.Flex>
      {deleted && (
        <DeleteSheet
          media={deleted}
          onDelete={() => mediaAPI.removeMedia(deleted)}
          onDeleteAll={media.length > 1 ? mediaAPI.removeAllMedia : undefined}
          onClose={() => askToDelete(undefined)}
        />
      )}
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({
  grid: { alignSelf: 'stretch' },
  tile: { width: TILE_SIDE, height: TILE_SIDE, alignItems: 'flex-start', justifyContent: 'flex-end' },
  removeButton: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: sizes.x5,
    height: sizes.x5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: sizes.x5 / 2,
    borderWidth: 2,
    borderColor: colors.black,
    backgroundColor: colors.white,
  },
})
