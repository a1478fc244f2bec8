/*
 * Shows a field's photos as tiles that can be dragged, pressed or deleted. The grid follows only
 * the list of uids, and each tile looks up its own photo by uid. A drag ends in a new order of
 * uids, which `mediaAPI.sort` hands to the store. Presses and deletions come back from the tiles
 * with the photo itself.
 */
import { memo, useRef, useState } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Sortable from 'react-native-sortables'
import { useShallow } from 'zustand/react/shallow'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { sizes } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useMediaAPI } from '../operations/useMediaAPI'
import type { MediaItem } from '../store/MediaItem'
import { useMediaSelector } from '../store/mediaContexts'
import { fieldRoot } from '../store/mediaSelectors'
import { DeleteSheet } from './DeleteSheet'
import { PhotoTile } from './PhotoTile'

interface Props {
  fieldName: string
  limit: number
  /** False while a photo is being dragged. */
  setScrollable: (isScrollable: boolean) => void
}

/** Every photo of a field: to be dragged into order, opened, tried again or deleted. */
export const PhotoGrid = memo(({ fieldName, limit, setScrollable }: Props) => {
  // `map` builds a new array at each store change. `useShallow` keeps the previous one while the
  // uids and their order are equal, so upload progress does not redraw the grid.
  const uids = useMediaSelector(
    useShallow((state) => fieldRoot(state, fieldName).media.map(({ uid }) => uid)),
  )
  const mediaAPI = useMediaAPI(fieldName)
  const navigation = useAppNavigation()
  const hasEditor = useIsFlagEnabled('MOB_PHOTO_EDITOR')
  // The photo whose deletion is being asked about. The sheet is open exactly while this is set.
  const [deleted, askToDelete] = useState<MediaItem>()
  // In the browser, letting go of a dragged photo is a click on it too.
  const isDragged = useRef(false)

  // The photo's status picks the action: a failed upload or background removal is tried again, and
  // an uploaded photo opens. In the other states, such as 'pending' or 'uploading', a press does
  // nothing.
  function press(photo: MediaItem) {
    if (isDragged.current) return
    if (photo.status === 'error') mediaAPI.uploadFile(photo)
    if (photo.status === 'bgr_error') mediaAPI.removeBackground(photo)
    if (photo.status === 'uploaded') {
      navigation.push(hasEditor ? 'ImageEditor' : 'ImagePreview', { mediaUID: photo.uid, fieldName })
    }
  }

  return (
    <GestureHandlerRootView style={{ alignSelf: 'stretch' }}>
      <Sortable.Flex
        gap={sizes.x2}
        itemEntering={null}
        itemExiting={null}
        inactiveItemOpacity={1}
        overDrag="none"
        onDragStart={() => {
          // Set here and cleared only in `onActiveItemDropped`, not in `onDragEnd`, so that a
          // click caused by letting go still finds it true and is ignored. A ref is enough,
          // because nothing drawn depends on it.
          isDragged.current = true
          setScrollable(false)
        }}
        onDragEnd={({ order }) => {
          setScrollable(true)
          mediaAPI.sort(order(uids))
        }}
        onActiveItemDropped={() => {
          isDragged.current = false
        }}
      >
        {uids.map((uid, index) => (
          <PhotoTile
            key={uid}
            fieldName={fieldName}
            uid={uid}
            place={index + 1}
            isOverLimit={index >= limit}
            onPress={press}
            onDelete={(photo) => isDragged.current || askToDelete(photo)}
          />
        ))}
      </Sortable.Flex>
      {deleted && (
        <DeleteSheet
          media={deleted}
          onDelete={() => mediaAPI.removeMedia(deleted)}
          onDeleteAll={uids.length > 1 ? mediaAPI.removeAllMedia : undefined}
          onClose={() => askToDelete(undefined)}
        />
      )}
    </GestureHandlerRootView>
  )
})
