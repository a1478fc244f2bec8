/*
 * Renders the labels and notes fields of the general form. The MOB_LABEL_MANAGER flag does not
 * hide the labels field; its value is passed on as canCreate.
 */
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { FormField } from '#/forms/FormField'
import { FormSection } from '#/forms/frame/FormSection'

export function AdditionalDetailSection() {
  const canCreateLabels = useIsFlagEnabled('MOB_LABEL_MANAGER')
  return (
    <FormSection title="Additional Details">
      <FormField type="labels" order={204} label="Tralix Labels" name="labels" canCreate={canCreateLabels} />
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
