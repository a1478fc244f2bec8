import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { marketplacePath } from '#/model/fieldPaths'

const optionFields: FieldEntries = [
  {
    type: 'tags',
    order: 201,
    label: 'Tags',
    name: marketplacePath.facebook.getOverrideName('tags'),
    marketplace: 'facebook',
  },
  { ...commonFields('facebook').sku, order: 202, helperText: 'Only visible for you' },
]

export function AdditionalOptionsSection() {
  return <BaseItemSectionForm title="Additional Options" fieldsProps={optionFields} />
}
