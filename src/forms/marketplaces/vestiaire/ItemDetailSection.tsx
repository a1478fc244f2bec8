/*
 * Lays out the description, condition, quantity and vintage rows, which share one `readonly` flag
 * from the form. Beside them runs a check of the description, whose result goes to the field as an
 * objection rather than through the row's props.
 */
import { useWatch } from 'react-hook-form'
import { asText } from '#/core/text/asText'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { useObjection } from '#/forms/values/useObjection'
import { marketplacePath } from '#/model/fieldPaths'
import { EMOJI_REGEX, SYMBOLS_ALLOWED } from '#/model/marketplaces/constants/vestiaire'
import { conditionOptions } from '#/model/taxonomy/conditions/vestiaire'

const common = commonFields('vestiaire')
const { getMarketplaceSpecificName } = marketplacePath.vestiaire

/**
 * Watches the description and objects as long as it holds a refused character; passing `undefined`
 * withdraws the objection. `compute` reduces the text to a yes or no, so this watch causes a
 * render when the verdict flips, not at each key.
 */
function useDescriptionValidation() {
  const { name } = common.description
  const isRefused = useWatch({ name, compute: (text: unknown) => EMOJI_REGEX().test(asText(text)) })
  useObjection(
    name,
    isRefused ? 'Description: Emojis and some symbols are restricted.' : undefined,
    'pattern',
  )
}

export function ItemDetailSection({ readonly }: { readonly: boolean }) {
  useDescriptionValidation()
  return (
    <BaseItemSectionForm
      title="Item Details"
      fieldsProps={[
        {
          ...common.description,
          order: 20,
          helperText: `Emojis and some symbols are not allowed. Allowed symbols: ${SYMBOLS_ALLOWED}`,
          readonly,
        },
        { ...common.condition, order: 21, options: conditionOptions, readonly },
        { ...common.quantity, order: 22, readonly },
        {
          type: 'checkbox',
          order: 23,
          label: 'Vintage',
          name: getMarketplaceSpecificName('vintage'),
          helperText: '(Item that is at least 15 years old)',
          readonly,
        },
      ]}
    />
  )
}
