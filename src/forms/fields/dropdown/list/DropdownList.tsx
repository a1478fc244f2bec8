import { FlashList } from '@shopify/flash-list'
import type { ReactNode } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { LabelledInput, type LabelledInputProps } from '#/forms/frame/LabelledInput'
import { CharCounterByLength } from '#/forms/frame/LengthCounter'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { OptionRow } from './OptionRow'
import { SelectionBox, type SelectionBoxProps } from './SelectionBox'
import { type DropdownState, type DropdownStateConfig, useDropdownState } from './useDropdownState'

export interface DropdownListProps extends DropdownStateConfig, LabelledInputProps, SelectionBoxProps {
  /** In bold before the row that offers the typed text. */
  textWhenCustom?: string
  /** Counts the typed text against `maxLength`. */
  showCounter?: boolean
  /** Under the last option. */
  footer?: ReactNode
  /** Under the list, where it stays in view. */
  renderBelow?: (state: DropdownState) => ReactNode
}

/** A searchable list of options, bound to a value of the enclosing form. It fills its parent. */
export function DropdownList(props: DropdownListProps) {
  const { name, multiple, maxLength } = props
  const state = useDropdownState(props)

  return (
    <Container fill gap="x2" role="group" accessibilityLabel={`${props.label} Field Screen`}>
      <LabelledInput {...props} isLoading={state.isLoading}>
        <SelectionBox {...props} state={state} />
      </LabelledInput>
      {props.showCounter && maxLength ? (
        <CharCounterByLength length={state.inputValue.length} maxLength={maxLength} />
      ) : null}
      {state.failure ? (
        <LoadFailure message={state.failure} isRetrying={state.isLoading} onRetry={state.retry} />
      ) : null}
      <FlashList
        // Another search starts at its top.
        key={state.search}
        testID={`${name}-option-container`}
        data={state.shown}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{ disabled: true }}
        ListFooterComponent={<Container paddingV="x2">{props.footer}</Container>}
        renderItem={({ item: option }) => (
          <OptionRow
            name={name}
            option={option}
            search={state.search}
            isChosen={multiple ? undefined : state.chosen[0]?.value === option.value}
            disabled={props.disabled || state.isFull || option.disabled}
            textWhenCustom={props.textWhenCustom}
            renderOption={props.renderOption}
            onPress={() => state.choose(option)}
          />
        )}
      />
      {props.renderBelow?.(state)}
    </Container>
  )
}
