/*
 * Pairs the form's row for the price basis with the picker that opens from it. Both spread the
 * same label and name, so they work on one form value.
 */
import { DropdownList } from '#/forms/fields/dropdown/list/DropdownList'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { offerPriceBasedOnOptions } from '../engine/offerFormValuesSchema'
import { ChoiceRow } from './ChoiceRow'

const OFFER_PRICE_BASED_ON_FIELD = {
  label: 'Offer price based on',
  name: 'offerPriceBasedOn',
  required: true,
} as const

function OfferPriceBasedOnFieldView() {
  const chosen = useFieldValue(OFFER_PRICE_BASED_ON_FIELD.name)
  // A value that matches no option gives undefined, and the row's box stays empty.
  const option = offerPriceBasedOnOptions.find(({ value }) => value === chosen)
  return <ChoiceRow {...OFFER_PRICE_BASED_ON_FIELD} text={option?.label} />
}

function OfferPriceBasedOnFieldScreen() {
  return <DropdownList {...OFFER_PRICE_BASED_ON_FIELD} options={offerPriceBasedOnOptions} editable={false} />
}

export const OfferPriceBasedOnField = {
  View: OfferPriceBasedOnFieldView,
  Screen: OfferPriceBasedOnFieldScreen,
}
