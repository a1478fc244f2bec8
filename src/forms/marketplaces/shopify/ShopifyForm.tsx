/*
 * Puts together the Shopify form from its sections. The shipping and inventory fields are fixed
 * lists made once for the module, while the field for a custom product type comes and goes with
 * the category.
 */
import { numberWithMaxDecimal } from '#/core/forms/typingFilters'
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { weightPounds } from '#/forms/fields/parcel/measures'
import { TextField } from '#/forms/fields/text/TextField'
import { marketplacePath } from '#/model/fieldPaths'
import { ItemDetailSection } from './ItemDetailSection'
import { PricingSection } from './PricingSection'

const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.shopify
const CATEGORY = getOverrideName('categoryV2')

/**
 * The transform works on what is typed, and formatViewValue on the text that is shown.
 */
const shippingFields: FieldEntries = [
  {
    type: 'text',
    order: 206,
    label: 'Package Weight',
    name: getMarketplaceSpecificName('shipping.weight'),
    keyboardType: 'numeric',
    suffix: 'lb',
    transform: numberWithMaxDecimal,
    formatViewValue: weightPounds,
  },
]

/**
 * The orders 300 and 301 come before the pricing section's, which begin at 310.
 */
const inventoryFields: FieldEntries = [
  { ...commonFields('shopify').sku, order: 300, helperText: 'Stock Keeping Unit' },
  {
    type: 'text',
    order: 301,
    label: 'Barcode',
    name: getMarketplaceSpecificName('barcode'),
    helperText: 'ISBN, UPC, GTIN, etc.',
  },
]

export function ShopifyForm() {
  // A category record without an id counts as none. Boolean matters for the && below: an id of 0
  // would otherwise be passed on as a child and drawn, and React Native allows text only inside a
  // text element.
  const hasCategory = Boolean(useCategoryValue(CATEGORY)?.id)

  // The product type is drawn with TextField.View as a child, and not through a field list,
  // because it belongs inside the shared category section.
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="shopify">
        {hasCategory && (
          <TextField.View
            type="text"
            order={200}
            label="Custom Product Type"
            name={getMarketplaceSpecificName('customProductType')}
          />
        )}
      </CategorySection>
      <BaseItemSectionForm title="Shipping" fieldsProps={shippingFields} />
      <BaseItemSectionForm title="Inventory" fieldsProps={inventoryFields} />
      <PricingSection />
    </>
  )
}
