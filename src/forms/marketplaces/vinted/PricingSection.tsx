import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { descriptionDictionary } from '#/marketplaces/adapters/vinted/fetchPackageSizes'
import { marketplacePath } from '#/model/fieldPaths'
import { usePackageSize } from './usePackageSize'

const requiredMoney = { type: 'text', currency: true, required: true } as const

export function PricingSection() {
  const { sizes, failure, isLoading, retry, fieldName, domesticFieldName, isCustomSelected } =
    usePackageSize()

  return (
    <>
      <BaseItemSectionForm
        title="Pricing"
        fieldsProps={[
          {
            ...requiredMoney,
            order: 203,
            label: 'Price',
            name: marketplacePath.vinted.getOverrideName('price'),
          },
          (sizes.length > 0 || failure !== undefined) && {
            type: 'dropdown',
            order: 204,
            label: 'Package Size',
            name: fieldName,
            options: sizes,
            required: true,
          },
          isCustomSelected && {
            ...requiredMoney,
            order: 205,
            label: 'Domestic Shipping',
            name: domesticFieldName,
            helperText: descriptionDictionary.CUSTOM,
          },
        ]}
      />
      {failure ? (
        <LoadFailure message={failure} retryText="Retry" isRetrying={isLoading} onRetry={retry} />
      ) : null}
    </>
  )
}
