/*
 * Draws a square photo tile that acts as a checkbox. It holds no state: the caller says whether it
 * is selected and handles the tap through the click props. A selected tile is covered by a tick,
 * with the caption below it if there is one.
 */
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { type ClickableProps, ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors, maxFontScale } from '#/components/theme'
import type { MediaItem } from './store/MediaItem'

interface Props extends ClickableProps {
  media: MediaItem
  /**
   * Decides both the overlay and the state announced to screen readers, so the two cannot differ.
   */
  isSelected: boolean
  /** Under the tick: what the photo was chosen as. */
  caption?: string
}

/** A photo that is chosen by a tap. */
export function SelectablePhoto({ media, isSelected, caption, ...props }: Props) {
  // The caller's props are spread last, so a `style` among them replaces the tile's style and is
  // not merged with it. The caption is shown only while the photo is selected, and an empty one
  // counts as none, which leaves the tick at its larger size of 40.
  return (
    <ClickableViewComponent role="checkbox" aria-checked={isSelected} style={styles.tile} {...props}>
      <Image source={{ uri: media.preview }} accessibilityLabel="" style={StyleSheet.absoluteFill} />
      {isSelected && (
        <View testID="Selected overlay" style={styles.mark}>
          <Icon name="check" size={caption ? 32 : 40} color={colors.white} />
          {caption ? (
            <Txt.Small bold color={colors.white} maxFontSizeMultiplier={maxFontScale.compact}>
              {caption}
            </Txt.Small>
          ) : null}
        </View>
      )}
    </ClickableViewComponent>
  )
}

const styles = StyleSheet.create({
  tile: {
    width: 65,
    height: 65,
    overflow: 'hidden',
    borderRadius: borderRadius.medium,
    borderWidth: 1,
    borderColor: colors.grayLightPlus1,
    backgroundColor: colors.white,
  },
  mark: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.9,
    backgroundColor: colors.blue,
  },
})
