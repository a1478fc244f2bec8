/*
 * Draws one photo of the grid with a delete button over its corner. The tile reads its photo from
 * the store by field name and uid, and passes that current photo to the grid's handlers. What a
 * press means is left to the grid.
 */
import { StyleSheet, View } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { colors, sizes } from '#/components/theme'
import type { MediaItem } from '../store/MediaItem'
import { useMediaItem } from '../store/mediaContexts'
import { ImagePreview } from './ImagePreview'

/**
 * The preview sits at the bottom left of this square and the delete button at the top right, so
 * the button can reach past the edge of a preview smaller than the tile.
 */
const TILE_SIDE = 68

interface Props {
  fieldName: string
  uid: string
  /** Counted from 1. */
  place: number
  /**
   * True from the index that equals the limit: with a limit of 2, the third photo is the first one
   * marked.
   */
  isOverLimit: boolean
  onPress: (media: MediaItem) => void
  onDelete: (media: MediaItem) => void
}

/** Follows its own photo, so that the progress of an upload does not draw the whole grid again. */
export function PhotoTile({ fieldName, uid, place, isOverLimit, onPress, onDelete }: Props) {
  const media = useMediaItem(fieldName, uid)
  // The uid may have left the store before the grid has drawn its shorter list, and then there is
  // nothing to show.
  if (!media) return null

  return (
    <View style={styles.tile} testID="photo-tile">
      <ClickableViewComponent
        accessibilityLabel={`Photo ${place}${media.error ? ', Try Again' : ''}`}
        onPress={() => onPress(media)}
      >
        <ImagePreview media={media} isOverLimit={isOverLimit} />
      </ClickableViewComponent>
      <ClickableViewComponent
        accessibilityLabel="delete image"
        hitSlop={sizes.x3}
        onPress={() => onDelete(media)}
        style={styles.removeButton}
      >
        <Icon name="x" size={14} strokeWidth={2.5} />
      </ClickableViewComponent>
    </View>
  )
}

const styles = StyleSheet.create({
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
