/*
 * Asks for the Etsy shipping profile and the parcel's weight and dimensions. The profiles come
 * from the connected shop; when there are none, advice on creating one appears right below the
 * profile row.
 */
import { useTranslation } from '#/core/i18n/useTranslation'
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import type { FieldEntry } from '#/forms/fieldKinds'
import { SetUpElsewhere } from '#/forms/frame/SetUpElsewhere'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { marketplacePath } from '#/model/fieldPaths'
import { ETSY } from '#/model/marketplaces/constants/etsy'
import { useEtsyShop } from './useEtsyShop'

const common = commonFields('etsy')

const parcel: FieldEntries = [
  { ...common.weight, order: 201 },
  { ...common.dimensions, order: 202 },
]

export function EtsyShippingSection() {
  const { t } = useTranslation()
  // A shop that is not connected has no list at all, which is treated here like an empty one.
  const { shippingTemplates = [] } = useEtsyShop()
  const isLoading = useMarketplaceConnection('etsy')?.status === 'loading'
  const profile: FieldEntry = {
    type: 'dropdown',
    order: 200,
    label: 'Shipping Profile',
    name: marketplacePath.etsy.getMarketplaceSpecificName('shippingTemplateID'),
    required: true,
    options: shippingTemplates,
  }

  // While the connection loads, an empty list proves nothing yet, so the plain form is shown and
  // the advice held back.
  if (shippingTemplates.length > 0 || isLoading) {
    return <BaseItemSectionForm title={t('Shipping')} fieldsProps={[profile, ...parcel]} />
  }
  // The same rows in the same order, split into two forms so that the advice can stand between 200
  // and 201. The profile row stays, though it has no options, and only the first form has the
  // title.
  return (
    <>
      <BaseItemSectionForm title={t('Shipping')} fieldsProps={[profile]} />
      <SetUpElsewhere
        problem="Your connected account does not have any flat-rate shipping profiles"
        advice={`Please create at least one flat-rate shipping profile on ${new URL(ETSY.baseUrl).hostname} and reconnect your account with Tralix. Calculated shipping are currently not supported with Etsy’s api.`}
        help={{ text: 'How to create a shipping profile', link: t('etsy.shipping-profile.link') }}
      />
      <BaseItemSectionForm fieldsProps={parcel} />
    </>
  )
}
