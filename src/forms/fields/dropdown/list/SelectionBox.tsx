/*
 * Draws the input of a dropdown, with the chosen options as removable chips above it when many may
 * be chosen. It keeps no choice or text of its own: both come from the `state` that
 * useDropdownState returns, and typing, submitting, Backspace and presses go back into it. With a
 * single choice the input itself shows the chosen label, so the same field serves as display and
 * as search.
 */
import { type ComponentRef, useRef } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Input, type InputProps } from '#/components/inputs/Input'
import { colors, sizes } from '#/components/theme'
import { useTranslation } from '#/core/i18n/useTranslation'
import type { RenderOption } from '#/forms/fields/dropdown/DropdownOption'
import { Option } from '#/forms/fields/dropdown/Option'
import { useIphoneDelayedAutofocus } from '#/forms/frame/useIphoneDelayedAutofocus'
import { useFieldError } from '#/forms/values/useFieldError'
import type { DropdownState } from './useDropdownState'

export interface SelectionBoxProps
  extends Pick<InputProps, 'placeholder' | 'maxLength' | 'autoFocus' | 'disabled'> {
  name: string
  label?: string
  /**
   * With many choices, submitting keeps the input focused, so that the next one can be typed at
   * once. A single choice blurs on submit, and its label is selected on focus, so that typing
   * replaces it.
   */
  multiple?: boolean
  /** False makes a list that is only picked from. */
  editable?: boolean
  /**
   * Draws a chip in place of the plain Option, and receives the chip's `index`. Only a null or
   * undefined result falls back to Option: an element that itself renders nothing leaves an empty
   * chip.
   */
  renderOption?: RenderOption
}

function Chips({ state, renderOption }: { state: DropdownState; renderOption?: RenderOption }) {
  // New choices are stored last, so the scroller jumps to the end whenever its content changes
  // size. Otherwise a new chip could lie hidden below the maximum height.
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null)
  return (
    <ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={() => scroller.current?.scrollToEnd({ animated: false })}
      style={styles.scroller}
      contentContainerStyle={styles.chips}
    >
      {state.chosen.map((option, index) => (
        <ClickableViewComponent
          key={option.value}
          accessibilityLabel={`Remove ${option.label}`}
          horizontal
          maxWidth="100%"
          paddingV="x1"
          hitSlop={sizes.x1}
          onPress={() => state.remove([option])}
        >
          {renderOption?.({ ...option, index }) ?? <Option label={option.label} hasClose />}
        </ClickableViewComponent>
      ))}
    </ScrollView>
  )
}

/** The search input of a dropdown, under the chips of what is chosen. */
export function SelectionBox({ state, ...props }: SelectionBoxProps & { state: DropdownState }) {
  const { name, multiple, disabled, editable = true } = props
  const { t } = useTranslation()
  // A list that is only picked from does not take the focus, even if `autoFocus` is set.
  const focus = useIphoneDelayedAutofocus(Boolean(props.autoFocus) && editable)
  // For a single choice this is also true with nothing typed, since `inputValue` is then the
  // chosen label.
  const canClear = state.inputValue !== '' && !disabled

  function clear() {
    // This ends the search too, so typed text goes even when nothing is chosen and there is
    // nothing to remove from the form.
    state.remove(state.chosen)
    focus.ref.current?.focus()
  }

  return (
    <Container gap="x1" testID={`${name}-selection-container`}>
      {multiple && state.chosen.length > 0 && <Chips state={state} renderOption={props.renderOption} />}
      <Input
        {...focus}
        testID={`${name}-input`}
        accessibilityLabel={t(props.label ?? name)}
        placeholder={props.placeholder}
        maxLength={props.maxLength}
        disabled={disabled}
        readOnly={disabled || !editable}
        invalid={Boolean(useFieldError(name))}
        autoCorrect={false}
        selectTextOnFocus={!multiple}
        enterKeyHint={multiple ? 'go' : 'done'}
        blurOnSubmit={!multiple}
        value={state.inputValue}
        onChangeText={state.type}
        onSubmitEditing={state.submit}
        onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Backspace' && state.backspace()}
        right={
          canClear ? (
            <Icon
              name="x"
              color={colors.blackLightPlus1}
              accessibilityLabel="Clear"
              testID={`${name}-clean`}
              onPress={clear}
            />
          ) : (
            editable && state.options.length > 0 && <Icon name="search" color={colors.blackLightPlus1} />
          )
        }
      />
    </Container>
  )
}

const styles = StyleSheet.create({
  scroller: { flexGrow: 0, maxHeight: 120 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: sizes.x2, padding: sizes.x1, paddingLeft: 0 },
})
