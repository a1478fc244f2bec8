import { get, useFormContext } from 'react-hook-form'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { colors } from '#/components/theme'
import type { FieldProps } from '#/forms/frame/IsolatedField'
import { useWriteField } from '#/forms/values/writeField'

/** Ends a filter's row while the filter is in use, and puts its value back to the form's default. */
export function ClearIcon({ field, onClear }: { field: FieldProps; onClear?: () => void }) {
  const { formState } = useFormContext()
  const write = useWriteField()

  function clear() {
    write(field.name, get(formState.defaultValues, field.name))
    onClear?.()
  }

  return (
    <Container paddingR="x3">
      <Icon
        name="x"
        color={colors.blueDarkPlus3}
        accessibilityLabel={`Clear ${field.label}`}
        testID={`${field.name}-clean`}
        onPress={clear}
      />
    </Container>
  )
}
