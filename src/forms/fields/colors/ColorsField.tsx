/*
 * Draws two dropdown rows from one field entry and ties the second to the first: the secondary
 * list leaves out the primary colour, and a secondary value that no longer fits is replaced by the
 * empty text.
 */
import { DropdownField } from '#/forms/fields/dropdown/DropdownField'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useSettledField } from '#/forms/values/useSettledField'

/** Two rows, which take the places `order` and `order + 1`. `name` is the path of the primary colour. */
interface ColorsFieldProps extends Omit<FieldProps, 'label'> {
  secondaryColorName: string
  options: readonly DropdownOption[]
  /** There is no secondary colour without a primary one. */
  secondaryNeedsPrimary?: boolean
}

function ColorsFieldView({ secondaryColorName, secondaryNeedsPrimary, ...field }: ColorsFieldProps) {
  const primary = useFieldValue(field.name)
  // Undefined or false unless `secondaryNeedsPrimary` is set, so a secondary colour may otherwise
  // stand alone.
  const lacksPrimary = secondaryNeedsPrimary && !primary
  // The list's filter cannot undo an earlier choice: with secondary "red" stored, changing the
  // primary to "red" must turn the secondary into ''. An empty secondary is returned as it is.
  useSettledField(secondaryColorName, (secondary) =>
    secondary && (secondary === primary || lacksPrimary) ? '' : secondary,
  )

  return (
    <>
      <DropdownField.View {...field} type="dropdown" label="Primary Color" />
      <DropdownField.View
        {...field}
        type="dropdown"
        label="Secondary Color"
        name={secondaryColorName}
        required={false}
        disabled={field.disabled || lacksPrimary}
        order={field.order === undefined ? undefined : field.order + 1}
        options={field.options.filter(({ value }) => value !== primary)}
      />
    </>
  )
}

export const ColorsField: IsolatedField<ColorsFieldProps> = { View: ColorsFieldView }
