import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { type ReactNode, useLayoutEffect, useMemo, useRef } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { DOUBLE_TAP_MS } from '#/components/navigation/useHasSettled'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { LabelledInput, type LabelledInputProps } from '#/forms/frame/LabelledInput'
import { CharCounterByLength } from '#/forms/frame/LengthCounter'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { OptionRow } from './OptionRow'
import { SelectionBox, type SelectionBoxProps } from './SelectionBox'
import { rowKeys } from './searchOptions'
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

const LONGEST_WAIT_FOR_PRESS = 100

/** A searchable list of options, bound to a value of the enclosing form. It fills its parent. */
export function DropdownList(props: DropdownListProps) {
  const { name, multiple, maxLength } = props
  const state = useDropdownState(props)
  const { search, shown } = state
  const keys = useMemo(() => rowKeys(shown), [shown])
  const list = useRef<FlashListRef<DropdownOption>>(null)
  const pressedKey = useRef<string>(undefined)
  const searchEndedAt = useRef(0)

  // Another search starts at its top.
  useLayoutEffect(() => list.current?.scrollToTop({ animated: false }), [search])

  /** A press counts for the option on which it began: by its end, another may have come under the finger. */
  function endPress(option: DropdownOption, key: string | undefined) {
    // An assistive tool presses without a beginning.
    const begunOn = pressedKey.current ?? key
    pressedKey.current = undefined
    // The second tap of a double tap lands on what the end of the search has put in the option's place.
    const isSecondTap = Date.now() - searchEndedAt.current < DOUBLE_TAP_MS
    if (begunOn !== key || isSecondTap) return
    if (state.isSearching) searchEndedAt.current = Date.now()
    state.choose(option)
  }

  /** A browser tells of the press only some milliseconds after the end of its touch. */
  function endTouch() {
    setTimeout(() => {
      pressedKey.current = undefined
    }, LONGEST_WAIT_FOR_PRESS)
  }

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
        ref={list}
        testID={`${name}-option-container`}
        data={shown}
        keyExtractor={(_, index) => keys[index] ?? ''}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{ disabled: true }}
        ListFooterComponent={<Container paddingV="x2">{props.footer}</Container>}
        renderItem={({ item: option, index }) => (
          <OptionRow
            name={name}
            option={option}
            search={search}
            isChosen={multiple ? undefined : state.chosen[0]?.value === option.value}
            disabled={props.disabled || state.isFull || option.disabled}
            textWhenCustom={props.textWhenCustom}
            renderOption={props.renderOption}
            onPressIn={() => {
              pressedKey.current = keys[index]
            }}
            onPressOut={endTouch}
            onPress={() => endPress(option, keys[index])}
          />
        )}
      />
      {props.renderBelow?.(state)}
    </Container>
  )
}
