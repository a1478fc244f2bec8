/*
 * Offers the account's saved shipping addresses as a dropdown, and explains how to create one when
 * there are none. Addresses are made on Vestiaire's site, so the screen can only point there.
 */
import { VESTIAIRE_HELP_URL } from '#/core/settings/helpAddresses'
import { DropdownField, type DropdownFieldProps } from '#/forms/fields/dropdown/DropdownField'
import type { IsolatedField } from '#/forms/frame/IsolatedField'
import { SetUpElsewhere } from '#/forms/frame/SetUpElsewhere'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'

const HELP = {
  text: 'How to create a Shipping Address.',
  link: `${VESTIAIRE_HELP_URL}/hc/en-gb/articles/9608100070289-My-Addresses`,
}

/**
 * The advice waits until loading has ended, because an empty list before that says nothing about
 * the account. Missing options count the same as an empty list. The dropdown is rendered in either
 * case.
 */
function ShippingAddressScreen(field: DropdownFieldProps) {
  return (
    <>
      {!field.isLoading && !field.options?.length && (
        <SetUpElsewhere
          problem="Your connected account does not have any saved shipping addresses"
          advice={`Please create at least one Shipping Address on ${new URL(VESTIAIRE.baseUrl).hostname} and reconnect your account with Tralix.`}
          help={HELP}
        />
      )}
      <DropdownField.Screen {...field} />
    </>
  )
}

export const VCShippingField: IsolatedField<DropdownFieldProps> = {
  View: DropdownField.View,
  Screen: ShippingAddressScreen,
}
