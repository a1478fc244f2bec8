/*
 * Builds the item detail fields of an eBay listing. Unlike a constant table, the list is made
 * during rendering, because the chosen category decides whether brand and color are required and a
 * feature flag decides whether the UPC row appears here.
 */
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { customOption } from '#/forms/fields/dropdown/storedChoice'
import { marketplacePath } from '#/model/fieldPaths'
import { isFieldRequired } from '#/model/taxonomy/ebayOptionalFields'

const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.ebay
const common = commonFields('ebay')

// biome-ignore format: a list of words
const colorOptions = [
  'Beige', 'Black', 'Blue', 'Brown', 'Cream', 'Gold', 'Gray', 'Green', 'Multicolor',
  'Orange', 'Pink', 'Purple', 'Red', 'Silver', 'Yellow', 'Tan', 'White',
].map(customOption)

export function EbayItemDetailsForm() {
  // Undefined until a category is chosen, and isFieldRequired is then asked without a path.
  // Choosing another category updates the required marks on brand and color.
  const categoryPath = useCategoryValue(getOverrideName('categoryV2'))?.path
  // With the flag on, the UPC row is left out here, and a category specific with the id upc is
  // drawn by EbaySpecificsRenderer instead. Showing both would ask for the UPC twice.
  const isUpcAmongSpecifics = useIsFlagEnabled('EBAY_UPC_CATEGORY_SPECIFICS_FIELD')

  return (
    <BaseItemSectionForm
      title="Item Details"
      fieldsProps={[
        { ...common.title, order: 2 },
        { ...common.description, order: 3 },
        { ...common.brand, order: 4, required: isFieldRequired('brand', categoryPath), allowCustom: true },
        {
          type: 'dropdown',
          order: 5,
          label: 'Color',
          name: getOverrideName('primaryColor'),
          required: isFieldRequired('color', categoryPath),
          options: colorOptions,
          allowCustom: true,
        },
        { ...common.sku, order: 6 },
        !isUpcAmongSpecifics && {
          type: 'ebay.upc',
          order: 7,
          label: 'UPC',
          name: getMarketplaceSpecificName('upc'),
        },
        { ...common.quantity, order: 8 },
      ]}
    />
  )
}
