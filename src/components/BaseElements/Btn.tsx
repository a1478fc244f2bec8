/*
 * Draws the app's button: one flag picks a look from a table, and the look gives the fill, the
 * border and the colour shared by text and icon. Size flags set the height, and the result is
 * handed to `ClickableViewComponent` as inline style properties. The caller's own properties are
 * spread after these defaults and so override them.
 */
import { StyleSheet } from 'react-native'
import type { IconName } from '../pictures/glyphs'
import { borderRadius, colors, fontSizes, sizes, TOUCH_TARGET } from '../theme'
import { type ClickableProps, ClickableViewComponent } from './ClickableViewComponent'
import { Icon } from './Icon'
import { Txt } from './Txt'

/**
 * Looks without a line still have the one-point border, only unseen, so that they measure the same
 * as the outlined ones.
 */
const NONE = 'transparent'
const SMALL_HEIGHT = 36

const LOOKS = {
  primary: { fill: colors.primary, line: NONE, ink: colors.white },
  outlinePrimary: { fill: colors.white, line: colors.primary, ink: colors.primary },
  outlineBlue: { fill: colors.white, line: colors.blue, ink: colors.blue },
  outlineBlackLightPlus1: { fill: colors.white, line: colors.blackLightPlus2, ink: colors.tralixBlack },
  outlineError: { fill: colors.white, line: colors.error, ink: colors.error },
  blue: { fill: colors.blueLight, line: NONE, ink: colors.blueDarkPlus1 },
  transparent: { fill: NONE, line: NONE, ink: colors.primary },
}

/**
 * Derived from the table, so a new entry there also becomes a flag of the button. The flag must
 * still be taken out of the properties and added to `chosen` below.
 */
type Look = keyof typeof LOOKS

export interface BtnProps extends ClickableProps, Partial<Record<Look, boolean>> {
  text?: string
  /** Drawn before the text, in its colour. */
  iconName?: IconName
  /** A square for one icon. Give it an `accessibilityLabel`. */
  icon?: boolean
  small?: boolean
  large?: boolean
  textBold?: boolean
}

export function Btn({
  primary,
  outlinePrimary,
  outlineBlue,
  outlineBlackLightPlus1,
  outlineError,
  blue,
  transparent,
  icon,
  small,
  large,
  text,
  textBold = true,
  iconName,
  children,
  ...props
}: BtnProps) {
  const chosen = {
    primary,
    outlinePrimary,
    outlineBlue,
    outlineBlackLightPlus1,
    outlineError,
    blue,
    transparent,
  }
  // The table's order decides when several flags are set: `primary` with `blue` gives `primary`. A
  // flag that is false counts as not set, and no flag at all gives `transparent`.
  const look = (Object.keys(LOOKS) as Look[]).find((name) => chosen[name]) ?? 'transparent'
  // A disabled button loses its look's colours, but one without a fill stays without it.
  const { fill, line, ink } = props.disabled
    ? { fill: look === 'transparent' ? NONE : colors.grayLightPlus1, line: NONE, ink: colors.grayDark }
    : LOOKS[look]
  // `small` wins over `large`. A small button is 36 high, and its `hitSlop` adds half of the
  // missing height at each edge, so that the touch area reaches `TOUCH_TARGET`.
  const height = small ? SMALL_HEIGHT : large ? 52 : 48

  return (
    <ClickableViewComponent
      accessibilityLabel={text}
      hitSlop={small ? (TOUCH_TARGET - SMALL_HEIGHT) / 2 : undefined}
      backgroundColor={fill}
      borderColor={line}
      borderRadius={borderRadius.strong}
      minHeight={height}
      width={icon ? height : undefined}
      // One that shares a row's width leaves the room to its text, which may be set large.
      paddingH={icon ? 'zero' : props.fill ? 'x2' : 'x4'}
      paddingV={small ? 'x1' : 'x2'}
      {...props}
      style={[styles.button, props.style]}
    >
      {iconName && <Icon name={iconName} color={ink} />}
      {text ? (
        <Txt
          bold={textBold}
          size={large ? fontSizes.medium : fontSizes.base}
          color={ink}
          align="center"
          flexShrink={1}
        >
          {text}
        </Txt>
      ) : (
        children
      )}
    </ClickableViewComponent>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.x2,
    borderWidth: 1,
  },
})
