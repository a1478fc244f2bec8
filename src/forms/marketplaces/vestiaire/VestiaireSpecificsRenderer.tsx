/*
 * Sends specifics whose id contains `dimension_` to the dimension field, which keeps numbers
 * within its limits, and leaves the others to the general renderer.
 */
import { FormField } from '#/forms/FormField'
import {
  CategorySpecificsProperty,
  type SpecificRendererProps,
} from '#/forms/specifics/CategorySpecificsProperty'
import { isRequired } from '#/model/taxonomy/categorySpecifics'

export function VestiaireSpecificsRenderer(props: SpecificRendererProps) {
  const { details, fieldName, order, helper, readonly } = props
  if (!details.id.includes('dimension_')) return <CategorySpecificsProperty {...props} />
  return (
    <FormField
      type="vestiaire.dimension"
      order={order}
      label={details.display}
      name={fieldName}
      required={isRequired(details)}
      helperText={helper}
      readonly={readonly}
    />
  )
}
