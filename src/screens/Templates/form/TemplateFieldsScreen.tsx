import { useFormContext, useFormState } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import { Page } from '#/components/layout/Page'
import { Alert } from '#/components/messages/Alert'
import { Popup } from '#/components/Popup/Popup'
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import type { TemplateToSave } from '#/item/templates/ItemTemplate'
import { useTemplatesActions, useTemplatesSelectors } from '#/item/templates/templatesContexts'
import { useTemplatesAPI } from '#/item/templates/useTemplatesAPI'
import { MAX_LENGTH, type TemplateFormValues } from './useTemplateForm'

export type TemplateFormMode = keyof typeof EXPLANATIONS

const EXPLANATIONS = {
  Create:
    'Give your template a name and a description. A template saves your form fields to easily create future items.',
  Edit: 'You can only edit the template name and description, not specific item fields. If you need to edit fields, use the template, edit the fields and then save it as a new template.',
}

// biome-ignore format: a table, one field to a line
const FIELDS: FieldEntries = [
  { type: 'text', order: 1001, label: 'Template Name', name: 'name', maxLength: MAX_LENGTH.name, required: true },
  { type: 'text', order: 1002, label: 'Template Description', name: 'description', maxLength: MAX_LENGTH.description, multiline: true },
]

interface Props {
  mode: TemplateFormMode
  /** What is saved along with the name and the description. */
  base: Omit<TemplateToSave, 'name'>
}

export function TemplateFieldsScreen({ mode, base }: Props) {
  const { handleSubmit } = useFormContext<TemplateFormValues>()
  const { isDirty, errors, defaultValues } = useFormState<TemplateFormValues>()
  const { update } = useTemplatesAPI()
  const { resetUpdating } = useTemplatesActions()
  const { status, error } = useTemplatesSelectors().updating()
  const canSave = isDirty && !errors.name && !errors.description && status === 'idle'

  const save = handleSubmit((values) => {
    const changed = (['name', 'description'] as const).filter(
      (field) => values[field] !== defaultValues?.[field],
    )
    return update({ ...base, ...values, name: values.name.trim() }, changed)
  })

  return (
    <Container fill testID="template-form-screen">
      <Page>
        <Txt>{EXPLANATIONS[mode]}</Txt>
        <BaseItemSectionForm fieldsProps={FIELDS} />
      </Page>
      <BottomBar>
        <Btn primary fill text="Save Template" disabled={!canSave} onPress={save} />
      </BottomBar>
      <Popup show={Boolean(error)} tapShouldClose onClose={() => resetUpdating()}>
        <Alert error text={error?.message} />
        <Btn primary text="Try Again" onPress={save} />
      </Popup>
    </Container>
  )
}
