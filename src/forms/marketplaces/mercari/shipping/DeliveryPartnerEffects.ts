import { useSettledField } from '#/forms/values/useSettledField'
import { getLocalDeliveryPartners } from '#/marketplaces/adapters/mercari/shippingRequests'
import { useAskWhenNeeded, useInquiry } from '../itemMeta/useInquiry'
import { mercariFormNames } from '../mercariFormNames'
import { useSellUser } from './sellUser'

const useShipsFromZipCode = () => useSellUser().addressDefault?.extras.zipCode1

/** Those who deliver around the default address. Absent until Mercari has named them. */
export const useDeliveryPartners = () =>
  useInquiry('deliveryPartners', { zipCode: useShipsFromZipCode() }).answer

/** Looks the local delivery partners up, and enters them in the listing. */
export function DeliveryPartnerEffects() {
  const zipCode = useShipsFromZipCode()
  useAskWhenNeeded(
    'deliveryPartners',
    { zipCode },
    zipCode ? (caller) => getLocalDeliveryPartners(caller, zipCode) : undefined,
  )

  const ids = useDeliveryPartners()?.map(({ id }) => id)
  // No list is as good as an empty one, and no reason for a save.
  useSettledField(mercariFormNames.localDeliveryPartnerIds, (stored) =>
    ids && (stored || ids.length > 0) ? ids : stored,
  )
  return null
}
