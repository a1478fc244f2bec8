import { FormField } from '#/forms/FormField'
import { FormSection } from '#/forms/frame/FormSection'

export function AdditionalDetailSection() {
  return (
    <FormSection title="Additional Details">
      <FormField
        type="text"
        order={205}
        label="Tralix Internal Notes"
        name="generalDetails.notes"
        multiline
      />
    </FormSection>
  )
}
