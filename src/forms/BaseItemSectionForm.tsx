import type { ComponentProps } from 'react'
import { FormField } from './FormField'
import type { FieldEntry } from './fieldKinds'
import { FormSection } from './frame/FormSection'

/** `condition && { … }` stands for a field that is not always there. */
export type FieldEntries = readonly (FieldEntry | false | undefined)[]

interface Props extends Omit<ComponentProps<typeof FormSection>, 'children'> {
  fieldsProps: FieldEntries
}

/** A section of a form, from its table of entries. The rows stand in the order of the table. */
export function BaseItemSectionForm({ fieldsProps, ...section }: Props) {
  return (
    <FormSection {...section}>
      {fieldsProps.map((entry) => entry && <FormField key={entry.name} {...entry} />)}
    </FormSection>
  )
}
