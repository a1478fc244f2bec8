/*
 * Lets the seller choose a size or a size type out of lists kept in the sizes store. The row and
 * the screen read the same state, so both show that it is loading. The screen also picks the list
 * to offer, and on a failure puts a retry into the footer, below a list that stays in place.
 */
import { Container } from '#/components/BaseElements/Container'
import { DropdownField } from '#/forms/fields/dropdown/DropdownField'
import { DropdownList } from '#/forms/fields/dropdown/list/DropdownList'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { useSizesActions, useSizesState } from '#/forms/size/sizesStore'

function SizeRow(field: FieldProps) {
  const { status } = useSizesState()
  return (
    <DropdownField.View
      {...field}
      selectAsObject
      allowCustom
      isLoading={field.isLoading || status === 'loading'}
    />
  )
}

function SizeScreen(field: FieldProps) {
  const { status, sizes, failure } = useSizesState()
  const { reload } = useSizesActions()
  // A path containing `option` gets the values, others get the scales. A list that is null is
  // passed on as undefined.
  const options = field.name.includes('option') ? sizes?.values : sizes?.scales

  return (
    <DropdownList
      {...field}
      selectAsObject
      allowCustom
      placeholder="Choose one, or write your own"
      options={options ?? undefined}
      isLoading={status === 'loading'}
      footer={
        failure && (
          <Container gap="x2">
            <LoadFailure message={failure} onRetry={() => reload()} />
          </Container>
        )
      }
    />
  )
}

/** The general size, or its type: the path says which. It needs a `SizesProvider`. */
export const SizeField: IsolatedField<FieldProps> = {
  View: SizeRow,
  Screen: SizeScreen,
  hasKeyboard: () => false,
}
