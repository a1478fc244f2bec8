/*
 * Draws a box and its label as one pressable row that is announced as a switch. It keeps no state:
 * `onChange` carries no value, so the caller must flip `value` itself.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { Box } from '../BaseElements/Box'
import { ClickableViewComponent } from '../BaseElements/ClickableViewComponent'
import { FieldLabel, type FieldLabelProps } from './FieldLabel'

interface Props extends Pick<FieldLabelProps, 'name' | 'label' | 'styleLabel' | 'required' | 'disabled'> {
  value?: boolean
  onChange?: () => void
  onBlur?: () => void
  boxStyle?: StyleProp<ViewStyle>
  /** For a checkbox without a label. */
  accessibilityLabel?: string
}

/**
 * Without a label `FieldLabel` draws nothing, so the box is the whole target and gets the wider
 * hit slop, 10 in place of 5. The `name` still matters then, as the test ID is made from it.
 */
export function Checkbox({ value = false, onChange, onBlur, boxStyle, accessibilityLabel, ...field }: Props) {
  return (
    <ClickableViewComponent
      role="switch"
      aria-checked={value}
      accessibilityLabel={accessibilityLabel}
      testID={`${field.name}-input`}
      horizontal
      alignItems="center"
      gap="x3"
      minHeight={35}
      hitSlop={field.label ? 5 : 10}
      disabled={field.disabled}
      onPress={onChange}
      onBlur={onBlur}
    >
      <Box checked={value} disabled={field.disabled} style={boxStyle} />
      <FieldLabel {...field} wraps />
    </ClickableViewComponent>
  )
}
