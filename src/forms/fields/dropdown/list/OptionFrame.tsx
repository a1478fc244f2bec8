/*
 * Gives a list row its frame, press handling and role: a radio with a check mark in a single
 * choice, a plain button elsewhere.
 */
import { StyleSheet } from 'react-native'
import { type ClickableProps, ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { borderLineStyles, colors, sizes } from '#/components/theme'

interface Props extends ClickableProps {
  /** Absent where the row is not one of a single choice. */
  isChosen?: boolean
}

/** A row of an editor's list. */
export function OptionFrame({ isChosen, children, ...props }: Props) {
  // False and undefined differ here: false is an unchecked radio, undefined a button without a
  // checked state. `style` comes after the spread, so one passed in by the caller has no effect.
  return (
    <ClickableViewComponent
      role={isChosen === undefined ? 'button' : 'radio'}
      aria-checked={isChosen}
      {...props}
      style={[styles.row, borderLineStyles.bottomOnly, props.disabled && styles.disabled]}
    >
      {children}
      {isChosen && <Icon name="check" color={colors.primary} />}
    </ClickableViewComponent>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.x2,
    minHeight: sizes.x12,
    paddingVertical: sizes.x2,
    paddingHorizontal: sizes.x3,
    outlineOffset: -2,
  },
  disabled: { opacity: 0.5 },
})
