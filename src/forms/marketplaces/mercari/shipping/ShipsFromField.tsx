/*
 * Shows where the item ships from, and copies the account's default address into the listing.
 */
import { TextField } from '#/forms/fields/text/TextField'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { useSettledField } from '#/forms/values/useSettledField'
import { mercariFormNames } from '../mercariFormNames'
import { ShipsFromScreen } from './ShipsFromScreen'
import { useLoadSellUser, useSellUser } from './sellUser'

/**
 * The row writes two values: the address label into its own field and the zip code into the
 * location. Until an address is known, or if it lacks one of them, the stored value stays.
 */
function ShipsFromRow(field: FieldProps) {
  useLoadSellUser()
  const { addressDefault } = useSellUser()
  useSettledField(field.name, (stored) => addressDefault?.label || stored)
  useSettledField(mercariFormNames.location, (stored) => addressDefault?.extras.zipCode1 || stored)
  return <TextField.View {...field} />
}

/** The address is the Mercari account's, not the listing's own: the listing follows the account's default. */
export const ShipsFromField: IsolatedField<FieldProps> = {
  View: ShipsFromRow,
  Screen: ShipsFromScreen,
  // The editor's input is read-only, so no keyboard opens for it.
  hasKeyboard: () => false,
}
