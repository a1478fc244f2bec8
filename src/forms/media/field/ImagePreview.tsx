/*
 * Draws a photo's thumbnail with its state on top. The layers are the picture, a veil if the photo
 * is over the limit, the layer for its status, and the outline; later ones lie over earlier ones,
 * so an error stays readable above the veil. The preview is memoised and compares its props
 * shallowly, so a change shows only if `media` is a new object, not one altered in place.
 */
import { Image } from 'expo-image'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { borderRadius, colors, maxFontScale, sizes } from '#/components/theme'
import type { MediaItem } from '../store/MediaItem'

/**
 * The width before shrinking: in a tight row the frame may become narrower, and its aspect ratio
 * keeps it square.
 */
export const THUMBNAIL_SIDE = 62

/**
 * `progress` is a percentage: 40 fills 40% of the bar. Before any progress is known, the bar is
 * empty.
 */
function ProgressBar({ uid, progress = 0 }: MediaItem) {
  return (
    <View
      role="progressbar"
      aria-label="Uploading"
      aria-valuenow={progress}
      testID={`upload-indicator-container-${uid}`}
      style={styles.bar}
    >
      <View testID={`upload-indicator-layer-${uid}`} style={[styles.barFill, { width: `${progress}%` }]} />
    </View>
  )
}

/**
 * Waiting for an upload and waiting for a background removal look alike, as do their failures. A
 * status without a case, such as `uploaded`, adds no layer.
 */
function StatusLayer({ media }: { media: MediaItem }) {
  switch (media.status) {
    case 'pending':
    case 'bgr_queued':
    case 'bgr_processing':
      return (
        <View style={styles.cover}>
          <CustomLoader height={20} testID={`waiting-${media.uid}`} />
        </View>
      )
    case 'uploading':
      return <ProgressBar {...media} />
    // This is only a picture of a retry button. The frame takes no pointer events, so the tap has
    // to be handled by whatever surrounds the preview.
    case 'error':
    case 'bgr_error':
      return (
        <View role="alert" testID={`error-layout-${media.uid}`} style={[styles.cover, styles.failed]}>
          <Icon name="refresh" size={16} color={colors.red} />
          <Txt.Small bold align="center" color={colors.red} maxFontSizeMultiplier={maxFontScale.compact}>
            Try Again
          </Txt.Small>
        </View>
      )
    default:
      return null
  }
}

/** A thumbnail that shows how its photo is doing. */
export const ImagePreview = memo(({ media, isOverLimit }: { media: MediaItem; isOverLimit?: boolean }) => (
  <View style={styles.frame}>
    <Image
      source={{ uri: media.preview }}
      contentFit="contain"
      accessibilityLabel=""
      testID={`image-${media.uid}`}
      style={styles.picture}
    />
    {isOverLimit && <View testID="cover-limit-image" style={styles.veil} />}
    <StatusLayer media={media} />
    <View style={styles.outline} />
  </View>
))

/**
 * Stretches a layer over the whole frame without taking up space in its layout, so the layers can
 * lie on top of each other.
 */
const whole = { position: 'absolute', inset: 0 } as const

/**
 * `failed` is applied after `cover` and replaces only its background. The components above can use
 * these styles although they are defined later, because they read them only when they render.
 */
const styles = StyleSheet.create({
  frame: {
    width: THUMBNAIL_SIDE,
    aspectRatio: 1,
    // Four in a row must leave room for the count of the others, also on a narrow phone.
    flexShrink: 1,
    overflow: 'hidden',
    borderRadius: borderRadius.medium,
    backgroundColor: colors.white,
    // The browser would drag the picture itself out of the page.
    pointerEvents: 'none',
  },
  picture: whole,
  // A photo on white would have no edge on its card.
  outline: {
    ...whole,
    borderRadius: borderRadius.medium,
    borderWidth: 1,
    borderColor: colors.grayLightPlus1,
  },
  veil: { ...whole, opacity: 0.8, backgroundColor: colors.white },
  cover: { ...whole, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.whiteLight },
  failed: { backgroundColor: 'rgba(255, 255, 255, 0.85)' },
  bar: {
    position: 'absolute',
    left: sizes.x1,
    right: sizes.x1,
    bottom: sizes.x1,
    height: sizes.x2,
    overflow: 'hidden',
    opacity: 0.75,
    borderRadius: borderRadius.medium,
    backgroundColor: colors.blueMiddle,
  },
  barFill: { height: '100%', borderRadius: borderRadius.medium, backgroundColor: colors.blueDarkPlus1 },
})
