/*
 * Shows the return policy row, whose "etsy.policy" type leads to EtsyPoliceField.
 */
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { marketplacePath } from '#/model/fieldPaths'
import { useEtsyShop } from './useEtsyShop'

export function ReturnExchangeSection() {
  // Undefined until the shop is connected; the policy screen takes that as an empty list and shows
  // its advice.
  const { returnPolicies } = useEtsyShop()

  return (
    <BaseItemSectionForm
      title="Returns & Exchanges"
      fieldsProps={[
        {
          type: 'etsy.policy',
          order: 203,
          label: 'Policies',
          name: marketplacePath.etsy.getMarketplaceSpecificName('returnPolicyID'),
          required: true,
          options: returnPolicies,
        },
      ]}
    />
  )
}
