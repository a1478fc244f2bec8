import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Switch } from '#/components/inputs/Switch'
import { borderLineStyles, sizes } from '#/components/theme'
import { ChosenChips, type ChosenChipsLook } from '#/forms/fields/dropdown/ChosenChips'
import { ClearIcon } from '#/forms/fields/dropdown/ClearIcon'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { FieldRow } from '#/forms/frame/FieldRow'

export function FilterTitle({ children }: { children: string }) {
  return <Txt.Title role="heading">{children}</Txt.Title>
}

/** Rows that touch, with a line between them. */
export function FilterRows({ children }: { children: ReactNode }) {
  return <Container style={styles.rows}>{children}</Container>
}

interface RowProps extends ChosenChipsLook {
  name: string
  label: string
  /** What is chosen: in words, or as chips. */
  text?: string
  chosen?: DropdownOption[]
  onPress: () => void
  onClear?: () => void
}

/** A form's row that shows a filter of the store, and opens the view in which it is changed. */
export function FilterRow({ name, label, text = '', chosen = [], onPress, onClear, ...look }: RowProps) {
  const field = { type: 'dropdown', name, label, onPress }
  const isInUse = Boolean(text) || chosen.length > 0
  return (
    <Container style={borderLineStyles.bottomOnly}>
      <FieldRow
        field={field}
        text={text || chosen.map((option) => option.label).join(', ')}
        isActive={isInUse}
        action={isInUse && onClear && <ClearIcon field={field} onClear={onClear} />}
      >
        {isInUse && (
          <>
            {chosen.length > 0 && <ChosenChips name={name} chosen={chosen} shortPlusMore {...look} />}
            {text ? (
              // A range across two years is too long for one line of a narrow phone.
              <Txt.Hint align="right" flexShrink={1} testID={`${name}-value`}>
                {text}
              </Txt.Hint>
            ) : null}
          </>
        )}
      </FieldRow>
    </Container>
  )
}

type SwitchProps = Omit<ComponentProps<typeof Switch>, 'accessibilityLabel'>

export function SwitchRow({ label, ...props }: SwitchProps & { label: string }) {
  return (
    <Container horizontal alignItems="center" justifyContent="space-between" minHeight={52} paddingH="x3">
      <Txt bold>{label}</Txt>
      <Switch accessibilityLabel={label} {...props} />
    </Container>
  )
}

// The rows have an inset of their own, and their labels stand under the title's first letter.
const styles = StyleSheet.create({ rows: { marginHorizontal: -sizes.x3 } })
