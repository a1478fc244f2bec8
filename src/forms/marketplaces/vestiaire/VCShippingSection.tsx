import { useLookup } from '#/core/hooks/useLookup'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { getShippings } from '#/marketplaces/adapters/vestiaire/formLookUps'
import { marketplacePath } from '#/model/fieldPaths'
import { useVestiaireSession } from './useVestiaireSession'

export function VCShippingSection({ readonly }: { readonly: boolean }) {
  const session = useVestiaireSession()
  const { answer, failure, isLoading, retry } = useLookup(
    session && (() => getShippings(session)),
    session?.user.id,
  )

  return (
    <BaseItemSectionForm
      title="Shipping"
      notice={failure ? <LoadFailure message={failure} isRetrying={isLoading} onRetry={retry} /> : null}
      fieldsProps={[
        {
          type: 'vestiaire.shipping',
          order: 200,
          label: 'Address',
          name: marketplacePath.vestiaire.getMarketplaceSpecificName('shipping'),
          options: answer,
          required: true,
          isLoading,
          // Without the list, the editor would say that the account has no address.
          disabled: !answer,
          readonly,
        },
      ]}
    />
  )
}
