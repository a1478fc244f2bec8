/*
 * Fits a whole photo into a square frame. The preview stands in until the chosen address has
 * loaded, and a loader lies on top until then and during an upload.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { borderRadius, colors } from '#/components/theme'
import { isMediaUploaded, type MediaItem } from '#/forms/media/store/MediaItem'
import { getImageURLToList } from '#/model/images/imageURLs'

const FADE_IN_MS = 150

/** Shows a changed picture from the device for as long as it has not been uploaded. */
export function LargePhoto({ media }: { media: MediaItem }) {
  // A failed load settles it as well, or the loader would turn for good. It is not set back when
  // the address changes, so a later picture loads without the loader unless the media is
  // uploading.
  const [hasSettled, setSettled] = useState(false)
  const uri = isMediaUploaded(media) && !media.file ? getImageURLToList(media.data) : media.preview

  return (
    <View style={styles.frame} testID="image-editor-container">
      <Image
        source={{ uri }}
        contentFit="contain"
        placeholder={{ uri: media.preview }}
        placeholderContentFit="contain"
        transition={FADE_IN_MS}
        accessibilityLabel="Photo"
        onLoad={() => setSettled(true)}
        onError={() => setSettled(true)}
        style={StyleSheet.absoluteFill}
      />
      {(!hasSettled || media.status === 'uploading') && <CustomLoader testID="image-loader" />}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: borderRadius.base,
    backgroundColor: colors.white,
  },
})
