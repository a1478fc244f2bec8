/*
 * Offers the choice to hide a listing from the seller's Facebook friends.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { marketplacePath } from '#/model/fieldPaths'

/**
 * Order 203 puts it after the SKU at 202. It is not marked as required, so it may stay untouched.
 */
const privacyFields: FieldEntries = [
  {
    type: 'checkbox',
    order: 203,
    label: 'Hide from friends',
    name: marketplacePath.facebook.getMarketplaceSpecificName('hideFromFriends'),
    helperText:
      'This listing will be hidden from your Facebook friends but visible to other people on Facebook.',
  },
]

export function PrivacySettingsSection() {
  return <BaseItemSectionForm title="Privacy Settings" fieldsProps={privacyFields} />
}
