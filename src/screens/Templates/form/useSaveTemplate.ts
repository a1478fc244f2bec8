import type { UseFormReturn } from 'react-hook-form'
import type { TemplateToSave } from '#/item/templates/ItemTemplate'
import { useTemplatesAPI } from '#/item/templates/useTemplatesAPI'
import type { TemplateFormValues } from './useTemplateForm'

/** Its function saves the name and the description along with `base`, and tells whether it could. */
export function useSaveTemplate(form: UseFormReturn<TemplateFormValues>, base: Omit<TemplateToSave, 'name'>) {
  const { update } = useTemplatesAPI()

  return async function save(): Promise<boolean> {
    if (!(await form.trigger())) return false
    const values = form.getValues()
    const changed = (['name', 'description'] as const).filter(
      (field) => values[field] !== form.formState.defaultValues?.[field],
    )
    return Boolean(await update({ ...base, ...values, name: values.name.trim() }, changed))
  }
}
