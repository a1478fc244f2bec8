/*
 * Chooses how a single eBay category specific is drawn.
 */
import { FormField } from '#/forms/FormField'
import {
  CategorySpecificsProperty,
  type SpecificRendererProps,
} from '#/forms/specifics/CategorySpecificsProperty'
import { isRequired } from '#/model/taxonomy/categorySpecifics'

/** The UPC has an editor of its own, with "Does Not Apply". */
export function EbaySpecificsRenderer(props: SpecificRendererProps) {
  const { details, fieldName, order, helper } = props
  // Matches on the property's id, not its display label. Other properties pass through with their
  // props unchanged, so the common renderer treats them as it would without this component.
  if (details.id !== 'upc') return <CategorySpecificsProperty {...props} />

  return (
    <FormField
      type="ebay.upc"
      order={order + 1}
      label={details.display}
      name={fieldName}
      required={isRequired(details)}
      helperText={helper}
    />
  )
}
