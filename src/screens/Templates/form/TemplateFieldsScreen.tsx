/*
 * Shows the name and description fields of a template, a save button and a popup for a failed
 * save. The field values and errors come from the form context that TemplateFormRouter provides,
 * while the progress of the save comes from the templates store. The length limits are shared with
 * the validation schema, so input and messages agree.
 */
import { useFormState } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import { Page } from '#/components/layout/Page'
import { Alert } from '#/components/messages/Alert'
import { Popup } from '#/components/Popup/Popup'
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { useTemplatesActions, useTemplatesSelectors } from '#/item/templates/templatesContexts'
import { MAX_LENGTH, type TemplateFormValues } from './useTemplateForm'

/**
 * Derived from the keys below, so a new mode cannot be added without its explanation.
 */
type TemplateFormMode = keyof typeof EXPLANATIONS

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
  onSave: () => void
}

export function TemplateFieldsScreen({ mode, onSave }: Props) {
  // No control is passed, so this needs a FormProvider above it.
  const { isDirty, errors } = useFormState<TemplateFormValues>()
  const { resetUpdating } = useTemplatesActions()
  const { status, error } = useTemplatesSelectors().updating()
  // An untouched form cannot be saved, nor can one with an error in either field. A status other
  // than 'idle' also blocks the button, which prevents a second save during the first. The popup's
  // Try Again calls onSave directly and does not pass through this check.
  const canSave = isDirty && !errors.name && !errors.description && status === 'idle'

  return (
    <Container fill testID="template-form-screen">
      <Page>
        <Txt>{EXPLANATIONS[mode]}</Txt>
        <BaseItemSectionForm fieldsProps={FIELDS} />
      </Page>
      <BottomBar>
        <Btn primary fill text="Save Template" disabled={!canSave} onPress={onSave} />
      </BottomBar>
      <Popup show={Boolean(error)} tapShouldClose onClose={() => resetUpdating()}>
        <Alert error text={error?.message} />
        <Btn primary text="Try Again" onPress={onSave} />
      </Popup>
    </Container>
  )
}
