import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { TextHighlight } from '#/components/BaseElements/TextHighlight'
import { Txt } from '#/components/BaseElements/Txt'
import { borderLineStyles, colors, sizes } from '#/components/theme'
import { highlightText } from '#/core/text/highlightText'
import type { DropdownOption, RenderOption } from '#/forms/fields/dropdown/DropdownOption'

interface Props {
  name: string
  option: DropdownOption
  search: string
  /** Absent in a multiple dropdown, which does not offer again what is chosen. */
  isChosen?: boolean
  disabled?: boolean
  textWhenCustom?: string
  renderOption?: RenderOption
  onPress: () => void
}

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

export function OptionRow({ isChosen, disabled, textWhenCustom, renderOption, onPress, ...shown }: Props) {
  const { name, option, search } = shown
  return (
    <ClickableViewComponent
      role={isChosen === undefined ? 'button' : 'radio'}
      aria-checked={isChosen}
      testID={`${name}-option`}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, borderLineStyles.bottomOnly, disabled && styles.disabled]}
    >
      <Container fill horizontal alignItems="center" testID={`dropdown-option-label-${option.label}`}>
        {option.isCustom && textWhenCustom ? <Txt bold>{textWhenCustom}</Txt> : null}
        {renderOption ? renderOption({ ...option, search }) : <OptionLabel {...shown} />}
      </Container>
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
