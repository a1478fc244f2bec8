/*
 * Renders the price of a Vinted listing and, as the lookup allows, a package size and a domestic
 * shipping price. The hook decides which sizes there are and under which names the two values are
 * stored; the component turns that into rows. What else the hook returns goes on whole to
 * `LookupFailure`.
 */
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields, money } from '#/forms/commonFields'
import { LookupFailure } from '#/forms/frame/LoadFailure'
import { descriptionDictionary } from '#/marketplaces/adapters/vinted/fetchPackageSizes'
import { usePackageSize } from './usePackageSize'

export function PricingSection() {
  const { sizes, fieldName, domesticFieldName, isCustomSelected, ...lookup } = usePackageSize()

  // A failed lookup leaves no sizes, yet the size row stays, so a required field does not vanish
  // with the error. Without sizes and without a failure there is no row.
  return (
    <>
      <BaseItemSectionForm
        title="Pricing"
        fieldsProps={[
          { ...commonFields('vinted').price, order: 203, label: 'Price' },
          (sizes.length > 0 || lookup.failure !== undefined) && {
            type: 'dropdown',
            order: 204,
            label: 'Package Size',
            name: fieldName,
            options: sizes,
            savedLabel: 'Saved package size',
            required: true,
          },
          isCustomSelected && {
            ...money,
            required: true,
            order: 205,
            label: 'Domestic Shipping',
            name: domesticFieldName,
            helperText: descriptionDictionary.CUSTOM,
          },
        ]}
      />
      <LookupFailure of={lookup} retryText="Retry" />
    </>
  )
}
