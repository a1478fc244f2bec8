/*
 * Warns the seller when the brand in the form is not one that the brand service finds for
 * Vestiaire.
 */
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { colors } from '#/components/theme'
import { useLookup } from '#/core/hooks/useLookup'
import { asText } from '#/core/text/asText'
import { vcBrandName } from '#/forms/overrides/vestiaireCopies'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useBrandAPI } from '#/marketplaces/brands/useBrandAPI'

export function BrandMatchWarning() {
  const { brandsOptionService } = useBrandAPI()
  const brand = asText(useFieldValue(vcBrandName))
  // Searches for no text but asks for the stored brand by its value. Without a brand nothing is
  // asked and no warning appears.
  const { answer } = useLookup(brand ? () => brandsOptionService('vestiaire')('', [brand]) : undefined, brand)
  // While there is no answer the warning stays hidden. An empty list is an answer and does bring
  // it up, as it has no first value to match the brand.
  if (!answer || asText(answer[0]?.value) === brand) return null

  return (
    <Alert warning testID="item-brand-warning">
      <Txt bold color={colors.yellowDark}>
        This brand is not on the brand list for this marketplace
      </Txt>
      <Txt color={colors.yellowDark}>
        Using this brand, your item will not show up when filtered by brand, but will be visible on keyword
        searches.
      </Txt>
    </Alert>
  )
}
