/*
 * Draws Kidizen's extra checkboxes from a constant list, each in a white box of its own. A
 * checkbox takes its whole entry as props, so another option needs only another entry.
 */
import { Container } from '#/components/BaseElements/Container'
import { colors } from '#/components/theme'
import { FormCheckbox } from '#/forms/fields/checkbox/FormCheckbox'
import { FormSection } from '#/forms/frame/FormSection'
import { marketplacePath } from '#/model/fieldPaths'
import { strings } from '#/model/marketplaces/constants/kidizen'

const { getMarketplaceSpecificName } = marketplacePath.kidizen

/**
 * The name is both the form path and the React key, so it must be unique within the list.
 */
const OPTIONS = [
  {
    label: 'Bundle-only item',
    name: getMarketplaceSpecificName('canBePurchasedAlone'),
    helperText: strings.canBePurchasedAloneHelper,
  },
  {
    label: 'Exclude this item from my shop discount',
    name: getMarketplaceSpecificName('excludedFromDiscount'),
    helperText: strings.excludedFromDiscountHelper,
  },
]

export function AdditionalOptionsSection() {
  return (
    <FormSection title="Additional Options">
      {OPTIONS.map((option) => (
        <Container key={option.name} backgroundColor={colors.white} padding="x3">
          <FormCheckbox {...option} />
        </Container>
      ))}
    </FormSection>
  )
}
