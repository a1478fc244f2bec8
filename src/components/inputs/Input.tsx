/*
 * Draws a text input in a frame with a label above and a note below, all coloured by focus, error
 * and disabled state. The text itself belongs to the caller, who passes `value` and hears of
 * changes. The component remembers only whether it has the focus and whether something was typed
 * since. From these two it works out if the present text should be selected, so that the first key
 * replaces it.
 */
import {
  type ComponentRef,
  type ReactNode,
  type Ref,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native'
import { Txt } from '../BaseElements/Txt'
import { borderRadius, colors, fontSizes, maxFontScale, sizes } from '../theme'
import { SELECTS_BEFORE_TYPING, selectText } from './selectText'

export type InputHandle = ComponentRef<typeof TextInput>

/**
 * The handlers for focus, blur and change are wrapped, not replaced, so a caller's own still run.
 * Other `TextInput` properties override the defaults set here, such as the placeholder colour or
 * `readOnly`.
 */
export interface InputProps extends TextInputProps {
  ref?: Ref<InputHandle>
  label?: string
  required?: boolean
  /** Shown under the input, which turns red. */
  error?: string
  /** Turns the input red where the caller shows the message. */
  invalid?: boolean
  helperText?: string
  disabled?: boolean
  /** Inside the frame, before and after the text: a currency symbol, an icon. */
  left?: ReactNode
  right?: ReactNode
  frameStyle?: StyleProp<ViewStyle>
}

/**
 * Because `invalid` defaults to whether there is an error, a caller need not pass both. With
 * `invalid` alone the frame and label turn red while the helper text stays grey.
 */
export function Input({
  ref,
  label,
  required,
  error,
  invalid = Boolean(error),
  helperText,
  disabled,
  left,
  right,
  frameStyle,
  style,
  onFocus,
  onBlur,
  onChangeText,
  selectTextOnFocus,
  ...props
}: InputProps) {
  const input = useRef<InputHandle>(null)
  const [focused, setFocused] = useState(false)
  // Counts from the last focus. It is false again once the input is emptied, so a text that
  // arrives after that is selected too.
  const [hasTyped, setHasTyped] = useState(false)
  const noteID = useId()
  // `||` rather than `??`, so that an empty error text falls back to the helper text.
  const note = error || helperText
  const labelColor = invalid ? colors.error : disabled ? colors.blackLightPlus1 : colors.tralixBlack
  // A text may come after the focus, as a stored brand's name does. The first key replaces it all the same.
  const textToReplace = selectTextOnFocus && focused && !hasTyped && props.value

  // The component needs the `TextInput` for selecting and the caller may want it too, so one inner
  // ref holds it and the caller's ref is given the same object.
  useImperativeHandle(ref, () => input.current as InputHandle, [])
  // Runs when the text to replace changes. Say the input is focused while empty and "Acme" then
  // arrives: `textToReplace` goes from an empty text to "Acme" and it is selected. Typing "B"
  // makes it false, so nothing is selected under the user's hands.
  useLayoutEffect(
    () => (textToReplace && input.current ? selectText(input.current, textToReplace) : undefined),
    [textToReplace],
  )

  return (
    <View style={styles.field}>
      {label ? (
        <Txt bold color={labelColor}>
          {label}
          {required && <Txt.Error>{' *'}</Txt.Error>}
        </Txt>
      ) : null}
      <View
        style={[
          styles.frame,
          focused && styles.focused,
          invalid && styles.invalid,
          disabled && styles.disabled,
          frameStyle,
        ]}
      >
        {left ? <View style={styles.left}>{left}</View> : null}
        <TextInput
          accessibilityLabel={props.accessibilityLabel ?? label ?? props.placeholder}
          aria-invalid={invalid}
          aria-describedby={note ? noteID : undefined}
          readOnly={disabled}
          placeholderTextColor={colors.blackLightPlus1}
          cursorColor={colors.primary}
          maxFontSizeMultiplier={maxFontScale.normal}
          {...props}
          ref={input}
          selectTextOnFocus={selectTextOnFocus && SELECTS_BEFORE_TYPING}
          style={[styles.text, props.multiline && styles.multiline, disabled && styles.disabledText, style]}
          onChangeText={(text) => {
            // Set in the same event as the caller's own update, so that React renders both
            // together and a typed text is not taken for one that arrived from elsewhere.
            setHasTyped(text !== '')
            onChangeText?.(text)
          }}
          onFocus={(event) => {
            setFocused(true)
            setHasTyped(false)
            onFocus?.(event)
          }}
          onBlur={(event) => {
            setFocused(false)
            onBlur?.(event)
          }}
        />
        {right ? <View style={styles.right}>{right}</View> : null}
      </View>
      {note ? (
        <Txt.Small
          id={noteID}
          role={error ? 'alert' : undefined}
          color={error ? colors.error : colors.blackLightPlus1}
        >
          {note}
        </Txt.Small>
      ) : null}
    </View>
  )
}

/**
 * The order of the frame's styles decides: invalid wins over focused, and disabled over both. The
 * border is there from the start, only transparent, so that gaining focus does not shift the
 * layout.
 */
const styles = StyleSheet.create({
  field: { gap: sizes.x2 },
  frame: {
    flexDirection: 'row',
    minHeight: sizes.x12,
    borderRadius: borderRadius.medium,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.blackLightPlus3,
  },
  focused: { borderColor: colors.primary, backgroundColor: colors.white },
  invalid: { borderColor: colors.error, backgroundColor: colors.errorLightP1 },
  disabled: { borderColor: 'transparent', backgroundColor: colors.grayLightPlus1 },
  left: { justifyContent: 'center', paddingLeft: sizes.x3 },
  right: { justifyContent: 'center', paddingRight: sizes.x3 },
  text: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: sizes.x3,
    paddingVertical: sizes.x2,
    fontSize: fontSizes.base,
    color: colors.tralixBlack,
    // The frame shows the focus, in place of the browser's ring.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  multiline: { paddingVertical: sizes.x3, textAlignVertical: 'top' },
  disabledText: { color: colors.grayDark },
})
