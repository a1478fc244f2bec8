/*
 * Draws one rounded chip with a single line of text, in blue or, when disabled, in grey.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors, maxFontScale, sizes } from '#/components/theme'

interface Props {
  label: string
  /** Grey: kept, but of no use to the marketplace. */
  disabled?: boolean
  /**
   * Adds a cross as a mark only: it has no press handler of its own, so whatever encloses the chip
   * must handle the press.
   */
  hasClose?: boolean
  testID?: string
}

/** The chip of a chosen option. */
export function Option({ label, disabled, hasClose, testID }: Props) {
  // Shared by the label and the cross, so that both turn grey together.
  const color = disabled ? colors.grayDark : colors.blueDarkPlus1
  return (
    <View testID={testID} style={[styles.chip, disabled && styles.disabled]}>
      <Txt.Small
        medium
        color={color}
        numberOfLines={1}
        flexShrink={1}
        maxFontSizeMultiplier={maxFontScale.compact}
      >
        {label}
      </Txt.Small>
      {hasClose && <Icon name="x" size={14} color={color} />}
    </View>
  )
}

/**
 * `flexShrink` and `maxWidth` let a long label be cut within its row instead of pushing its
 * neighbours out.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    gap: sizes.x1,
    minHeight: sizes.x7,
    maxWidth: '100%',
    paddingHorizontal: 10,
    borderRadius: borderRadius.circle,
    backgroundColor: colors.blueLight,
  },
  disabled: { backgroundColor: colors.grayLightPlus1 },
})
