/*
 * Decides which eBay shipping form to show from the state of the connection. Accounts with usable
 * business policies choose among them, and accounts without them fill in the shipping terms by
 * hand. A missing connection or an empty set of policies gives an error and no fields.
 */
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { FormSection } from '#/forms/frame/FormSection'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { marketplacePath } from '#/model/fieldPaths'
import { ShippingWithoutPolicies } from './ShippingWithoutPolicies'
import { ShippingWithPolicies } from './ShippingWithPolicies'
import { EBAY_SHIPPING_ERRORS, getShippingFieldsSummary } from './shippingSummary'

export function ShippingSection() {
  const connection = useMarketplaceConnection('ebay')
  const summary = getShippingFieldsSummary(connection)
  const method = useFieldValue(marketplacePath.ebay.getMarketplaceSpecificName('shipping.method'))
  // A listing with no method yet counts as shipped, so the weight and dimensions rows appear
  // unless LocalPickup is stored.
  const ships = method !== 'LocalPickup'

  // An account that is slow to answer is not a missing one.
  if (connection?.status === 'loading') {
    return (
      <FormSection title="Shipping">
        <Txt>Loading...</Txt>
      </FormSection>
    )
  }

  switch (summary.status) {
    case 'hasNoConnection':
    case 'hasEmptyShippingPolicies':
      return <Alert error text={EBAY_SHIPPING_ERRORS[summary.status]} />
    case 'hasShippingWithPolicies':
      // Another account's policies are checked anew.
      return <ShippingWithPolicies key={summary.userId} policies={summary.options} ships={ships} />
    // Takes the remaining states, including unsynced policies. Those still get the manual form,
    // with isUnsynced adding an error notice and making the weight required.
    default:
      return (
        <ShippingWithoutPolicies
          site={summary.site}
          ships={ships}
          isUnsynced={summary.status === 'hasUnSyncedShippingPolicies'}
        />
      )
  }
}
