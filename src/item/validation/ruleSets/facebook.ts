/*
 * Checks a Facebook listing, where the delivery method and shipping option decide most of the
 * requirements. The package weight and the minimum price have builders of their own, because their
 * limits come from other values of the same listing. Category specifics have no rules here.
 */
import upperFirst from 'es-toolkit/compat/upperFirst'
import { toNumber } from '#/core/numbers/toNumber'
import type { FacebookSpecifics } from '#/model/item/MarketplaceSpecifics'
import { MAX_TITLE_LENGTH } from '#/model/marketplaces/constants/facebook'
import { commonOverrides } from '../commonRules'
import {
  anything,
  failsIf,
  fromContext,
  ifGiven,
  number,
  record,
  required,
  requiredIf,
  requiredRecord,
  text,
} from '../vocabulary'

function packageWeightRule({
  deliveryMethod,
  shippingOption,
  packageWeight,
  packageWeightSetup,
}: FacebookSpecifics) {
  // The weight goes unchecked for local pickup, for the seller's own label, and as long as no
  // delivery method or weight object exists.
  if (!deliveryMethod || deliveryMethod === 'local_only' || shippingOption === 'own_label' || !packageWeight)
    return anything

  // Only the sum matters, so 1 pound and 0 ounces pass. When both are zero, both inputs show an
  // error.
  const weighsNothing = toNumber(packageWeight.POUND, 0) + toNumber(packageWeight.OUNCE, 0) < 1
  const units: Record<string, ReturnType<typeof number>> = {
    POUND: number('Pound').test(failsIf(weighsNothing, 'Please enter a Pound')),
    OUNCE: number('Ounce').test(failsIf(weighsNothing, 'Please enter an Ounce')),
  }
  // The listing's own setup supplies the range and label for each unit. A unit already known keeps
  // its test for an empty weight, and any other starts from a bare number rule.
  for (const { value: unit, label, min, max } of Object.values(packageWeightSetup ?? [])) {
    // yup schemas are immutable, so the refined rule has to be stored back under its unit.
    units[unit] = (units[unit] ?? number(label)).label(upperFirst(label)).min(min).max(max)
  }
  return record(units)
}

function minimumPriceRule({ allowOffers, deliveryMethod }: FacebookSpecifics, price?: string) {
  // Offers on a pickup-only listing leave the minimum optional, yet the bounds below still apply
  // to one that is entered.
  const rule = requiredIf(allowOffers && deliveryMethod !== 'local_only', text('Minimum Price'))
  if (!allowOffers || !price) return rule

  // Both ends are allowed: for a price of 40, a minimum of 20 or 40 passes, while 19.99 and 41
  // fail.
  return rule
    .test(
      ifGiven(
        "Minimum Price can't be less than 50% of the price",
        (minimum) => Number(minimum) >= Number(price) / 2,
      ),
    )
    .test(
      ifGiven("Minimum Price can't be greater than the price", (minimum) => Number(minimum) <= Number(price)),
    )
}

export const facebookSchema = fromContext<'facebook'>(({ listing }) => {
  const specifics = listing?.marketplaceSpecifics ?? {}
  // A shipping option left over from before the switch to local pickup must not demand a carrier,
  // label or rate, so it is dropped here.
  const shipsWith = specifics.deliveryMethod === 'local_only' ? undefined : specifics.shippingOption

  return requiredRecord({
    overrides: requiredRecord({
      ...commonOverrides,
      title: required(text('Title')).max(MAX_TITLE_LENGTH),
      condition: required(text('Condition')),
      price: required(text('Price')),
    }),
    marketplaceSpecifics: record({
      deliveryMethod: required(text('Delivery Method')),
      location: record({ objectID: required(text('Location')) }),
      packageWeight: packageWeightRule(specifics),
      packageWeightLabel: requiredIf(shipsWith === 'prepaid_label', anything.label('Package Weight Label')),
      carrier: requiredIf(shipsWith === 'prepaid_label', anything.label('Shipping Carrier')),
      shippingRate: requiredIf(shipsWith === 'own_label', text('Shipping Rate')),
      minimumPrice: minimumPriceRule(specifics, listing?.overrides?.price),
    }),
  })
})
