/*
 * A dropdown for who pays the delivery, whose editor adds a hint about lower rates while the
 * seller is the payer. The row in the form is the plain dropdown's.
 */
import { Alert } from '#/components/messages/Alert'
import { useStoredBoolean } from '#/core/storage/useStoredBoolean'
import { DropdownField, type DropdownFieldProps } from '#/forms/fields/dropdown/DropdownField'
import type { IsolatedField } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { I_WILL_PAY } from '#/model/shipping/mercariShipping'

const LOWER_RATES =
  'Switch to buyer-paid shipping to enjoy lower rates on Mercari prepaid labels using UPS® SurePost for shipments between .25 lbs - 4 lbs'

function PayerScreen(field: DropdownFieldProps) {
  // Closing the hint is kept in storage, so it stays closed when the editor opens again.
  const [showBuyerAlert, setShowBuyerAlert] = useStoredBoolean('showBuyerAlert', true)
  // The form may hold the id as text or as a number; converting it makes both match.
  const sellerPays = Number(useFieldValue(field.name)) === I_WILL_PAY

  return (
    <>
      {sellerPays && showBuyerAlert && (
        <Alert
          blue
          iconName="info-circle"
          marginB="x3"
          text={LOWER_RATES}
          onClose={() => setShowBuyerAlert(false)}
        />
      )}
      <DropdownField.Screen {...field} />
    </>
  )
}

export const MercariPayerIdField: IsolatedField<DropdownFieldProps> = {
  View: DropdownField.View,
  Screen: PayerScreen,
}
