/*
 * Chooses the eBay shipping form by the state of the connected account. The connection is summed
 * up in a status, which leads to an error, to the form with the account's policies or to the one
 * without. Both forms are told whether the item ships at all.
 */
import { Alert } from '#/components/messages/Alert'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { marketplacePath } from '#/model/fieldPaths'
import { useFieldValue } from '../../values/useFieldValue'
import { ShippingWithoutPolicies } from './ShippingWithoutPolicies'
import { ShippingWithPolicies } from './ShippingWithPolicies'
import { EBAY_SHIPPING_ERRORS, getShippingFieldsSummary } from './shippingSummary'

export function ShippingSection() {
  const summary = getShippingFieldsSummary(useMarketplaceConnection('ebay'))
  const method = useFieldValue(marketplacePath.ebay.getMarketplaceSpecificName('shipping.method'))
  // Only "LocalPickup" turns shipping off; a method that is not set yet counts as shipping.
  const ships = method !== 'LocalPickup'

  switch (summary.status) {
    case 'hasNoConnection':
    case 'hasEmptyShippingPolicies':
      return <Alert error text={EBAY_SHIPPING_ERRORS[summary.status]} />
    case 'hasShippingWithPolicies':
      // Another account's policies are checked anew.
      return <ShippingWithPolicies key={summary.userId} policies={summary.options} ships={ships} />
    // Takes every remaining status; policies that are not synced yet are told apart by
    // `isUnsynced`.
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
