/*
 * Edits an item's code, or marks the item as having none. The checkbox keeps no state: it is
 * ticked exactly when the stored value equals `DOES_NOT_APPLY`, so code and mark share one place
 * in the form. The row is that of `TextField`, which shows the phrase like other text.
 */
import { Container } from '#/components/BaseElements/Container'
import { Checkbox } from '#/components/inputs/Checkbox'
import { FormTextInput } from '#/forms/fields/text/FormTextInput'
import { TextField } from '#/forms/fields/text/TextField'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'

/** What eBay takes in place of the code of an item that has none. */
const DOES_NOT_APPLY = 'Does Not Apply'

function UPCScreen(field: FieldProps) {
  const { name, label } = field
  const write = useWriteField()
  // Ticking overwrites a typed code and unticking leaves an empty text, so the earlier code does
  // not come back.
  const doesNotApply = useFieldValue(name) === DOES_NOT_APPLY

  return (
    <Container scrollable fill gap="x3">
      <LabelledInput {...field}>
        <FormTextInput
          autoFocus={!doesNotApply}
          name={name}
          accessibilityLabel={label}
          placeholder={label}
          disabled={doesNotApply}
        />
      </LabelledInput>
      <Checkbox
        name={`not-apply${name}`}
        label={DOES_NOT_APPLY}
        value={doesNotApply}
        onChange={() => write(name, doesNotApply ? '' : DOES_NOT_APPLY)}
      />
    </Container>
  )
}

export const UPCField: IsolatedField<FieldProps> = { View: TextField.View, Screen: UPCScreen }
