/*
 * Renders the weight and dimensions fields of the general form; weight is marked as required and
 * dimensions are not.
 */
import { FormField } from '#/forms/FormField'
import { FormSection } from '#/forms/frame/FormSection'

export function PackageDetailsSection() {
  return (
    <FormSection title="Package Details">
      <FormField type="weight" order={200} label="Package Weight" name="generalDetails.weight" required />
      <FormField type="dimensions" order={201} label="Package Dimensions" name="generalDetails.dimensions" />
    </FormSection>
  )
}
