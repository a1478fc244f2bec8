/*
 * Reads a form value, shows it as ticked or not, and on a press writes back the opposite state in
 * the form's own notation.
 */
import { Container } from '#/components/BaseElements/Container'
import { Checkbox } from '#/components/inputs/Checkbox'
import { InputAlerts } from '#/forms/frame/InputAlerts'
import type { FieldProps } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'

export interface FormCheckboxProps
  extends Pick<FieldProps, 'name' | 'label' | 'required' | 'disabled' | 'helperText'> {
  /** What is stored in place of true and false. */
  replacement?: { on: string; off: string }
}

/**
 * With a `replacement`, nothing but its exact `on` counts as ticked, so undefined and unknown
 * values are unticked. Without one, any truthy value is ticked, even the text "false".
 */
export const isTicked = (value: unknown, replacement: FormCheckboxProps['replacement']) =>
  replacement ? value === replacement.on : Boolean(value)

/** A checkbox bound to a value of the enclosing form. */
export function FormCheckbox({
  name,
  label,
  required,
  disabled,
  helperText,
  replacement,
}: FormCheckboxProps) {
  const write = useWriteField()
  const ticked = isTicked(useFieldValue(name), replacement)
  // The pair that a press stores. For { on: 'Y', off: 'N' } and an undefined value, the first
  // press writes 'Y' and the next one 'N'.
  const { on, off } = replacement ?? { on: true, off: false }

  return (
    <Container gap="x2">
      <Checkbox
        name={name}
        label={label}
        required={required}
        disabled={disabled}
        value={ticked}
        onChange={() => write(name, ticked ? off : on, { shouldTouch: true })}
      />
      <InputAlerts name={name} helperText={helperText} />
    </Container>
  )
}
