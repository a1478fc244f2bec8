/*
 * Draws one option of a dropdown's list inside a pressable frame. The label marks where it matches
 * the searched text, unless `renderOption` takes over the drawing; presses are passed on to the
 * caller, which decides what they choose.
 */
import { Container } from '#/components/BaseElements/Container'
import { TextHighlight } from '#/components/BaseElements/TextHighlight'
import { Txt } from '#/components/BaseElements/Txt'
import { colors } from '#/components/theme'
import { highlightText } from '#/core/text/highlightText'
import type { DropdownOption, RenderOption } from '#/forms/fields/dropdown/DropdownOption'
import { OptionFrame } from './OptionFrame'

interface Props {
  name: string
  option: DropdownOption
  search: string
  /** Absent in a multiple dropdown, which does not offer again what is chosen. */
  isChosen?: boolean
  disabled?: boolean
  textWhenCustom?: string
  renderOption?: RenderOption
  onPressIn?: () => void
  onPressOut?: () => void
  onPress: () => void
}

/**
 * A custom option or an exact match is bold as a whole. The comparison heeds case: for the search
 * "red", the label "Red" goes through `highlightText` instead.
 */
function OptionLabel({ name, option, search }: Pick<Props, 'name' | 'option' | 'search'>) {
  const { label, helper, isCustom } = option
  const testID = `${name}-option-label-${label}`
  return (
    <Container flexShrink={1}>
      {isCustom || label === search ? (
        <Txt bold color={colors.primary} numberOfLines={2} testID={testID}>
          {label}
        </Txt>
      ) : (
        <TextHighlight testID={testID}>{highlightText({ search, text: label })}</TextHighlight>
      )}
      {helper ? <Txt.Hint>{helper}</Txt.Hint> : null}
    </Container>
  )
}

/**
 * `press` also carries `isChosen` and `disabled` to the frame. `textWhenCustom` precedes a custom
 * option even when `renderOption` draws the rest.
 */
export function OptionRow({ name, option, search, textWhenCustom, renderOption, ...press }: Props) {
  const shown = { name, option, search }
  return (
    <OptionFrame testID={`${name}-option`} {...press}>
      <Container fill horizontal alignItems="center" testID={`dropdown-option-label-${option.label}`}>
        {option.isCustom && textWhenCustom ? <Txt bold>{textWhenCustom}</Txt> : null}
        {renderOption ? renderOption({ ...option, search }) : <OptionLabel {...shown} />}
      </Container>
    </OptionFrame>
  )
}
