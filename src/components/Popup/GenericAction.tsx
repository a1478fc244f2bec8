/*
 * Draws a boxed action with a title and an optional description. Two pressables are nested and
 * call the same `onPress`: the outer one makes the whole box respond, and the inner one is the
 * button that assistive technology finds. Both have to be disabled together, or one of them would
 * still act.
 */
import { Pressable, StyleSheet } from 'react-native'
import { ClickableViewComponent } from '../BaseElements/ClickableViewComponent'
import { Txt } from '../BaseElements/Txt'
import { borderRadius, colors, PRESSED_OPACITY, sizes } from '../theme'

interface Props {
  title: string
  description?: string
  onPress: () => void
  actionDisabled?: boolean
  testID?: string
}

/** The whole box takes the press. To a screen reader it is a button named by the title, and then a text. */
export function GenericAction({ title, description, onPress, actionDisabled: disabled, testID }: Props) {
  // `accessible` and `tabIndex` take the outer box out of the screen reader's and the keyboard's
  // order. Otherwise it would hide the inner button from the former, and be a second stop for the
  // latter.
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      disabled={disabled}
      onPress={() => onPress()}
      testID={testID}
      style={({ pressed }) => [styles.entry, disabled && styles.disabled, pressed && styles.pressed]}
    >
      <ClickableViewComponent accessibilityLabel={title} disabled={disabled} onPress={onPress}>
        <Txt bold color={disabled ? colors.grayDark : colors.link}>
          {title}
        </Txt>
      </ClickableViewComponent>
      {description ? (
        <Txt.Small color={disabled ? colors.grayDark : colors.blackLightPlus1}>{description}</Txt.Small>
      ) : null}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  entry: {
    minHeight: sizes.x16,
    justifyContent: 'center',
    paddingVertical: sizes.x2,
    paddingHorizontal: sizes.x4,
    borderWidth: 1,
    borderColor: colors.grayLightPlus1,
    borderRadius: borderRadius.strong,
  },
  pressed: { opacity: PRESSED_OPACITY },
  disabled: { backgroundColor: colors.grayLightPlus1 },
})
