/*
 * Loads the shipping addresses saved in the connected Vestiaire account and offers them as the
 * choices of one row. A failed look-up is reported in the section's notice.
 */
import { useLookup } from '#/core/hooks/useLookup'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { lookedUpChoice } from '#/forms/fields/dropdown/lookedUpChoice'
import { LookupFailure } from '#/forms/frame/LoadFailure'
import { getShippings } from '#/marketplaces/adapters/vestiaire/formLookUps'
import { useLiveSession } from '#/marketplaces/connections/useMarketplaceSession'
import { marketplacePath } from '#/model/fieldPaths'

export function VCShippingSection({ readonly }: { readonly: boolean }) {
  const session = useLiveSession('vestiaire')
  // Without a live session there is no function to run, so nothing is requested. The user id ties
  // the look-up to the account whose addresses these are.
  const addresses = useLookup(session && (() => getShippings(session)), session?.user.id)

  return (
    <BaseItemSectionForm
      title="Shipping"
      notice={<LookupFailure of={addresses} />}
      fieldsProps={[
        {
          ...lookedUpChoice(addresses, 'Saved address'),
          type: 'vestiaire.shipping',
          order: 200,
          label: 'Address',
          name: marketplacePath.vestiaire.getMarketplaceSpecificName('shipping'),

          readonly,
        },
      ]}
    />
  )
}
