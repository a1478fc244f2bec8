/*
 * Draws the shipping part of the Etsy form from the connected shop's shipping templates. With
 * templates, one section holds the profile and the parcel rows. Without any, the profile row
 * stays, a notice tells how to set one up, and the parcel rows follow in a section without a
 * title.
 */
import { useTranslation } from '#/core/i18n/useTranslation'
import { marketplacePath } from '#/model/fieldPaths'
import { ETSY } from '#/model/marketplaces/constants/etsy'
import { BaseItemSectionForm, type FieldEntries } from '../BaseItemSectionForm'
import { commonFields } from '../commonFields'
import type { FieldEntry } from '../fieldKinds'
import { SetUpElsewhere } from '../frame/SetUpElsewhere'
import { useEtsyShop } from './useEtsyShop'

const common = commonFields('etsy')

/**
 * Depends on nothing from the shop, so it is built once and serves both layouts. Its orders, 201
 * and 202, follow the profile's 200.
 */
const parcel: FieldEntries = [
  { ...common.weight, order: 201 },
  { ...common.dimensions, order: 202 },
]

export function EtsyShippingSection() {
  const { t } = useTranslation()
  // Without a connection the shop is an empty object, so the list falls back to empty and the
  // notice is shown.
  const { shippingTemplates = [] } = useEtsyShop()
  const profile: FieldEntry = {
    type: 'dropdown',
    order: 200,
    label: 'Shipping Profile',
    name: marketplacePath.etsy.getMarketplaceSpecificName('shippingTemplateID'),
    required: true,
    options: shippingTemplates,
  }

  if (shippingTemplates.length > 0) {
    return <BaseItemSectionForm title={t('Shipping')} fieldsProps={[profile, ...parcel]} />
  }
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
