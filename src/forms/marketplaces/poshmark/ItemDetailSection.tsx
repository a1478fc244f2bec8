/*
 * Draws the main item fields of a Poshmark listing. The condition choices depend on the account
 * and on the stored condition, so the field list is built while rendering and not once for the
 * module.
 */
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { colorOptions } from '#/marketplaces/adapters/poshmark/colorOptions'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { getConditionOptions, offersBoutique } from './conditionOptions'

const common = commonFields('poshmark')
/**
 * The same name serves to read the condition below and to store the dropdown's choice, so the two
 * cannot drift apart.
 */
const CONDITION = common.condition.name

export function ItemDetailSection() {
  // With a known user the certification alone decides. Until then a stored 'ret' keeps the
  // boutique choice on offer, so the dropdown can still show it.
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
        { ...common.colors, order: 6, options: colorOptions, secondaryNeedsPrimary: true },
        { ...common.tags, order: 8, label: 'Style Tags' },
        { ...common.quantity, order: 9 },
      ]}
    />
  )
}
