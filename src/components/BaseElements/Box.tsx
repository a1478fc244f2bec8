/*
 * Draws the checkbox's square from its two flags and holds no state, so the parent has to handle
 * presses and pass the new value.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { borderRadius, colors, sizes } from '../theme'
import { Icon } from './Icon'

interface Props {
  checked?: boolean
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** The square of a checkbox. */
export function Box({ checked, disabled, style }: Props) {
  const ink = disabled ? colors.grayDark : colors.white
  // Later styles win: a box both checked and disabled takes the disabled colours, with a dark grey
  // check mark in place of the white one. The caller's style comes last.
  return (
    <View style={[styles.box, checked && styles.checked, disabled && styles.disabled, style]}>
      {checked && <Icon name="check" size={16} strokeWidth={3} color={ink} testID="checked-box" />}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    width: sizes.x6,
    height: sizes.x6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: borderRadius.medium,
    borderWidth: 2,
    borderColor: colors.blackLightPlus1,
    backgroundColor: colors.white,
  },
  checked: { borderColor: colors.primary, backgroundColor: colors.primary },
  disabled: { borderColor: colors.blackLightPlus2, backgroundColor: colors.grayLightPlus1 },
})
