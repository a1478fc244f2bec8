/*
 * Draws the shipping section for an eBay account with business policies: three policy dropdowns,
 * the location and, for shipped items, weight and dimensions. On mount it checks the listing's
 * stored policies against those of the account. If one is not found, all three are emptied and a
 * notice explains why.
 */
import { useEffect, useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { Alert } from '#/components/messages/Alert'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { fromOptions } from '#/forms/fields/dropdown/storedChoice'
import { useWriteTidied } from '#/forms/values/useWriteDerived'
import type { BusinessPolicies } from '#/marketplaces/adapters/ebay/businessPolicies'
import { marketplacePath } from '#/model/fieldPaths'
import { useLocationField } from './useLocationField'

const specific = marketplacePath.ebay.getMarketplaceSpecificName
const common = commonFields('ebay')

/**
 * Each kind is also the key of its options in BusinessPolicies, used both by the account check and
 * to fill the dropdown. The const assertion keeps the kinds literal so that this indexing
 * type-checks.
 */
const policyFields = [
  { kind: 'shipping', order: 201, label: 'Shipping Policy', name: specific('shippingPolicyId') },
  { kind: 'payment', order: 202, label: 'Payment Policy', name: specific('paymentPolicyId') },
  { kind: 'return', order: 203, label: 'Return Policy', name: specific('returnsPolicyId') },
] as const

const OTHER_ACCOUNT =
  'The business policies were created using another eBay account. You will have to fill them out again on this account or log back in with the other eBay account.'

/** Whether the listing came with a policy that this account lacks. All three are then to be chosen anew. */
function useOtherAccountCheck(policies: BusinessPolicies): boolean {
  const { getValues } = useFormContext()
  const write = useWriteTidied()
  // Decided once, on mount. The effect below empties the fields, so a check repeated on later
  // renders would find nothing foreign and the notice would vanish. Empty fields are skipped, so a
  // new listing raises no notice.
  const [isFromOtherAccount] = useState(() =>
    policyFields.some(({ kind, name }) => getValues(name) && !fromOptions(getValues(name), policies[kind])),
  )

  useEffect(() => {
    // One unknown payment policy is enough to clear the shipping and return policies as well.
    if (isFromOtherAccount) for (const { name } of policyFields) write(name, '')
  }, [isFromOtherAccount, write])

  return isFromOtherAccount
}

export function ShippingWithPolicies({ policies, ships }: { policies: BusinessPolicies; ships: boolean }) {
  const isFromOtherAccount = useOtherAccountCheck(policies)
  const location = useLocationField()

  return (
    <BaseItemSectionForm
      title="Shipping"
      notice={isFromOtherAccount && <Alert error text={OTHER_ACCOUNT} />}
      fieldsProps={[
        ...policyFields.map(
          ({ kind, ...field }) =>
            ({ ...field, type: 'dropdown', required: true, options: policies[kind] }) as const,
        ),
        { ...location, order: 204 },
        ships && { ...common.weight, order: 205, required: true },
        ships && { ...common.dimensions, order: 206 },
      ]}
    />
  )
}
