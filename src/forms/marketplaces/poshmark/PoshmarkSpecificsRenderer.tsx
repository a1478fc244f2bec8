/*
 * Draws one category property and, when the custom size scale is chosen for it, a text field
 * below.
 */
import isEmpty from 'es-toolkit/compat/isEmpty'
import { FormField } from '#/forms/FormField'
import {
  CategorySpecificsProperty,
  type SpecificRendererProps,
} from '#/forms/specifics/CategorySpecificsProperty'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { CUSTOM_SIZE_SCALE, getScaleFieldName, isRequired } from '#/model/taxonomy/categorySpecifics'

/** Under the custom scale a size can always be typed. */
export function PoshmarkSpecificsRenderer(props: SpecificRendererProps) {
  const { details, fieldName } = props
  // The scale is kept in a field of its own, whose name is derived from the property's.
  const isCustom = useFieldValue(getScaleFieldName(fieldName)) === CUSTOM_SIZE_SCALE
  // A scale without options is a text row already.
  const isDropdown = !isEmpty(details.scales[CUSTOM_SIZE_SCALE]?.options)

  // The text field shares fieldName with the property above it, so a typed size takes the place of
  // a picked one. If the category has no custom scale, isEmpty(undefined) is true and no second
  // field appears.
  return (
    <>
      <CategorySpecificsProperty {...props} />
      {isCustom && isDropdown && (
        <FormField
          type="text"
          order={props.order + 1}
          label={details.display}
          name={fieldName}
          required={isRequired(details)}
          helperText={props.helper}
        />
      )}
    </>
  )
}
