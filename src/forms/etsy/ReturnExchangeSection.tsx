/*
 * Draws the Etsy return policy row, whose options are the connected shop's policies, or undefined
 * until there is a connection. Its order, 203, comes after the shipping section's 202.
 */
import { marketplacePath } from '#/model/fieldPaths'
import { FormField } from '../FormField'
import { FormSection } from '../frame/FormSection'
import { useEtsyShop } from './useEtsyShop'

export function ReturnExchangeSection() {
  const { returnPolicies } = useEtsyShop()

  return (
    <FormSection title="Returns & Exchanges">
      <FormField
        type="etsy.policy"
        order={203}
        label="Policies"
        name={marketplacePath.etsy.getMarketplaceSpecificName('returnPolicyID')}
        required
        options={returnPolicies}
      />
    </FormSection>
  )
}
