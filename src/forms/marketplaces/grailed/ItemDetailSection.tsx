/*
 * Describes Grailed's item details as a constant table of field entries and hands it to the shared
 * section form. Apart from color, each entry starts from a common field and changes what differs
 * here.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { marketplacePath } from '#/model/fieldPaths'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { colorOptions, conditionOptions } from './grailedOptions'

const common = commonFields('grailed')
const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.grailed

/**
 * The spread comes first in an entry, so the keys after it win. Brand, for one, gets its own name,
 * becomes required and takes several values up to the limit.
 */
const fields: FieldEntries = [
  { ...common.title, order: 2 },
  { ...common.description, order: 3 },
  {
    ...common.brand,
    order: 4,
    name: getOverrideName('brands'),
    required: true,
    multiple: true,
    limit: GRAILED.brandsLimit,
  },
  { ...common.condition, order: 5, options: conditionOptions },
  {
    type: 'dropdown',
    order: 6,
    label: 'Color',
    name: getOverrideName('primaryColor'),
    options: colorOptions,
    required: true,
  },
  { ...common.tags, order: 7, name: getMarketplaceSpecificName('hashtags') },
  { ...common.quantity, order: 8 },
]

export function ItemDetailSection() {
  return <BaseItemSectionForm title="Item Details" fieldsProps={fields} />
}
