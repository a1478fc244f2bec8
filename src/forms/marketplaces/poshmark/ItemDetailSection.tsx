import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { colorOptions } from '#/marketplaces/adapters/poshmark/colorOptions'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { marketplacePath } from '#/model/fieldPaths'
import { getConditionOptions, offersBoutique } from './conditionOptions'

const common = commonFields('poshmark')
const { getOverrideName } = marketplacePath.poshmark
const CONDITION = getOverrideName('condition')

export function ItemDetailSection() {
  const hasBoutique = offersBoutique(useMarketplaceConnection('poshmark'), useFieldValue(CONDITION))

  return (
    <BaseItemSectionForm
      title="Item Details"
      fieldsProps={[
        { ...common.title, order: 2 },
        { ...common.description, order: 3 },
        { ...common.brand, order: 4, allowCustom: true },
        {
          type: 'dropdown',
          order: 5,
          label: 'New with Tags',
          name: CONDITION,
          options: getConditionOptions(hasBoutique),
        },
        {
          type: 'colors',
          order: 6,
          name: getOverrideName('primaryColor'),
          secondaryColorName: getOverrideName('secondaryColor'),
          options: colorOptions,
          secondaryNeedsPrimary: true,
        },
        {
          type: 'tags',
          order: 8,
          label: 'Style Tags',
          name: getOverrideName('tags'),
          marketplace: 'poshmark',
        },
        { ...common.quantity, order: 9 },
      ]}
    />
  )
}
