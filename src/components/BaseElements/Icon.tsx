/*
 * Draws a glyph by name in one of three frames: a button if it can be pressed, a labelled image if
 * it has a name, or a plain view that says nothing to a screen reader.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { glyphs, type IconName } from '../pictures/glyphs'
import { colors, TOUCH_TARGET } from '../theme'
import { ClickableViewComponent } from './ClickableViewComponent'

interface Look {
  name: IconName
  size?: number
  color?: string
  strokeWidth?: number
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** An icon that is pressed is a button, and needs a name for those who cannot see it. */
type Props = Look &
  ({ onPress?: undefined; accessibilityLabel?: string } | { onPress: () => void; accessibilityLabel: string })

/**
 * The default `strokeWidth` depends on `size`, which must therefore be destructured first: 20
 * gives 2, and 24 gives 1.75.
 */
export function Icon({
  name,
  size = 20,
  color = colors.tralixBlack,
  strokeWidth = size < 24 ? 2 : 1.75,
  onPress,
  accessibilityLabel,
  ...frame
}: Props) {
  const Glyph = glyphs[name]()
  const glyph = <Glyph size={size} color={color} strokeWidth={strokeWidth} />

  if (onPress) {
    // Widens each edge by half of what is missing to `TOUCH_TARGET`. An icon larger than that gets
    // 0, not a negative reach.
    const hitSlop = Math.max(0, (TOUCH_TARGET - size) / 2)
    return (
      <ClickableViewComponent aria-label={accessibilityLabel} hitSlop={hitSlop} onPress={onPress} {...frame}>
        {glyph}
      </ClickableViewComponent>
    )
  }
  return accessibilityLabel ? (
    <View accessible role="img" aria-label={accessibilityLabel} {...frame}>
      {glyph}
    </View>
  ) : (
    <View {...frame}>{glyph}</View>
  )
}
