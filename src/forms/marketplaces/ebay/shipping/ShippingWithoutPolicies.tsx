/*
 * Draws the shipping terms for an eBay account that does not use business policies. Method, cost
 * type, free shipping, pickup and returns are watched, and their values decide which rows are
 * shown, required or locked. The cost is settled by a separate effect component and the returns
 * answer by a hook here, so stored values follow what the rows say.
 */
import { Alert } from '#/components/messages/Alert'
import { anchor } from '#/core/text/anchor'
import { asText } from '#/core/text/asText'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useSettledField } from '#/forms/values/useSettledField'
import { EBAY } from '#/model/marketplaces/constants/ebay'
import { type CostTerms, dictatedCost, settleCost } from './shippingCost'
import { shippingServiceField } from './shippingServiceField'
import { EBAY_SHIPPING_ERRORS } from './shippingSummary'
import { termsFields as terms } from './termsFields'
import { useLocationField } from './useLocationField'

const common = commonFields('ebay')
const RETURNS = terms.acceptReturns.replacement

/**
 * Points to the US help page, whichever site the listing is for.
 */
const POLICIES_HELP = `${EBAY.baseUrl.US}/help/policies/business-policy/business-policies?id=4212`
const ADVICE = `We recommend opting into eBay business polices to speed up your listing time. Learn more about ${anchor(POLICIES_HELP, 'eBay business policies')}.`

/** A component of its own, so that typing a cost does not draw the whole section again. */
function ShippingCostEffect(costTerms: CostTerms) {
  // Rewrites the stored cost to suit the terms: 8.50 becomes FREE SHIPPING when shipping is free,
  // and that text becomes empty again under a flat cost that is not free.
  useSettledField(terms.cost.name, (cost) => settleCost(cost, costTerms))
  return null
}

interface Props {
  site: string | undefined
  /** False for local pickup only. */
  ships: boolean
  /** The account has policies, but eBay does not say that it has opted into them. */
  isUnsynced: boolean
}

export function ShippingWithoutPolicies({ site, ships, isUnsynced }: Props) {
  const costType = asText(useFieldValue(terms.costType.name))
  const isFree = Boolean(useFieldValue(terms.freeShipping.name))
  const offersPickup = Boolean(useFieldValue(terms.acceptPickup.name))
  // Compared with the stored "on" answer instead of being tested for truth, because the field
  // holds one of two answers, not a boolean. The return rows stay hidden while it is unanswered.
  const takesReturns = useFieldValue(terms.acceptReturns.name) === RETURNS.on
  const location = useLocationField()
  // True when free shipping or the cost type settles the cost. The cost row is then read-only and
  // not required, as the user could not fill it in.
  const isCostDictated = Boolean(dictatedCost({ isFree, costType }))

  // The row reads "No" from the start, and that is an answer.
  useSettledField(terms.acceptReturns.name, (answer) => (answer === '' ? RETURNS.off : answer))

  // Local pickup hides the rows from cost type to shipping service and also unmounts the cost
  // effect, so the stored cost is left as it is. Weight is required when eBay calculates the cost
  // or the account's policies are unsynced. The pickup fee needs both shipping and the pickup
  // option.
  return (
    <>
      {ships && <ShippingCostEffect isFree={isFree} costType={costType} />}
      <BaseItemSectionForm
        title="Shipping"
        notice={
          <>
            {isUnsynced && <Alert error text={EBAY_SHIPPING_ERRORS.hasUnSyncedShippingPolicies} />}
            <Alert warning text={ADVICE} />
          </>
        }
        fieldsProps={[
          { ...terms.method, order: 201 },
          ships && { ...terms.costType, order: 202 },
          ships && { ...common.weight, order: 203, required: isUnsynced || costType === 'Calculated' },
          ships && { ...common.dimensions, order: 204 },
          ships && { ...terms.freeShipping, order: 205 },
          ships && { ...terms.acceptPickup, order: 206 },
          ships && offersPickup && { ...terms.pickupFee, order: 207 },
          ships && { ...terms.handling, order: 208 },
          ships && { ...terms.cost, order: 209, readonly: isCostDictated, required: !isCostDictated },
          ships && { ...shippingServiceField(site, costType), order: 210 },
          { ...location, order: 211 },
          { ...terms.paypalEmail, order: 212 },
          { ...terms.acceptReturns, order: 213 },
          takesReturns && { ...terms.returnWithin, order: 214 },
          takesReturns && { ...terms.returnPayedBy, order: 215 },
          takesReturns && { ...terms.returnRefundMethod, order: 216 },
        ]}
      />
    </>
  )
}
