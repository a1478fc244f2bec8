/*
 * Builds the field entries of Kidizen's return address and ties their `required` flag to the
 * address itself. It returns the entries for a section to draw, and clears the errors of the
 * address once it is blank again.
 */
import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import type { FieldEntries } from '#/forms/BaseItemSectionForm'
import { useZipCodeKeyboard } from '#/forms/fields/text/useZipCodeKeyboard'
import { useFieldError } from '#/forms/values/useFieldError'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { marketplacePath } from '#/model/fieldPaths'

const ADDRESS = marketplacePath.kidizen.getMarketplaceSpecificName('returnAddress')

const USStates =
  `AK AL AR AZ CA CO CT DC DE FL GA HI IA ID IL IN KS KY LA MA MD ME MI MN MO MS MT NC ND NE NH NJ NM
  NV NY OH OK OR PA RI SC SD TN TX UT VA VT WA WI WV WY`.split(/\s+/)

const stateOptions = USStates.map((code) => ({ label: code, value: code }))

/** The address is optional, but one line of it makes all the others required. */
export function useReturnAddressFields(): FieldEntries {
  const { clearErrors } = useFormContext()
  const keyboardType = useZipCodeKeyboard()
  const hasError = useFieldError(ADDRESS) !== undefined
  // A part counts as filled if it is truthy and not zero as a number, so '0' counts as blank. Text
  // such as 'Main St' gives NaN, which differs from 0, and so counts as filled.
  const required = Object.values(useFieldValue(ADDRESS) ?? {}).some((part) => part && Number(part) !== 0)

  useEffect(() => {
    // Errors raised while the address was half filled would otherwise stay on lines that are no
    // longer required.
    if (hasError && !required) clearErrors(ADDRESS)
  }, [hasError, required, clearErrors])

  const line = (key: string) => ({ name: `${ADDRESS}.${key}`, required })
  return [
    { type: 'text', order: 200, label: 'Full Name', ...line('fullName') },
    { type: 'text', order: 201, label: 'Address', ...line('address') },
    { type: 'text', order: 203, label: 'City', ...line('city') },
    { type: 'dropdown', order: 204, label: 'State', ...line('state'), options: stateOptions },
    { type: 'text', order: 205, label: 'Zip Code', ...line('zipcode'), keyboardType },
  ]
}
