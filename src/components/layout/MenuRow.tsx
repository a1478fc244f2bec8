/*
 * Draws one pressable row: an icon, a title that takes the free width, and a mark at the end that
 * depends on opens. Press handling and the remaining props go straight to ClickableViewComponent.
 */
import { StyleSheet } from 'react-native'
import { type ClickableProps, ClickableViewComponent } from '../BaseElements/ClickableViewComponent'
import { Icon } from '../BaseElements/Icon'
import { Txt } from '../BaseElements/Txt'
import type { IconName } from '../pictures/glyphs'
import { colors, fontSizes, sizes } from '../theme'

interface Props extends Omit<ClickableProps, 'children'> {
  title: string
  iconName: IconName
  /** Where a press leads, which the mark at the row's end tells. */
  opens?: keyof typeof END_MARKS
  danger?: boolean
}

/**
 * Its keys are also the values that opens accepts, so a new destination is added here alone. An
 * undefined mark draws no icon.
 */
const END_MARKS = { screen: 'chevron-right', browser: 'external-link', nothing: undefined } as const

export function MenuRow({ title, iconName, opens = 'screen', danger, style, ...props }: Props) {
  // Disabled outranks danger: a disabled dangerous row is grey, not in the error colour.
  const ink = props.disabled ? colors.grayDark : danger ? colors.error : colors.tralixBlack
  const endMark = END_MARKS[opens]
  // The caller's style comes last and can override even the disabled background.
  return (
    <ClickableViewComponent {...props} style={[styles.row, props.disabled && styles.disabled, style]}>
      <Icon name={iconName} size={24} color={ink} />
      <Txt fill medium size={fontSizes.title} color={ink}>
        {title}
      </Txt>
      {endMark && <Icon name={endMark} size={16} color={colors.blackLightPlus1} />}
    </ClickableViewComponent>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.x4,
    minHeight: 55,
    paddingVertical: sizes.x2,
    paddingLeft: sizes.x4,
    paddingRight: sizes.x3,
    backgroundColor: colors.white,
  },
  disabled: { backgroundColor: colors.grayLightPlus1 },
})
