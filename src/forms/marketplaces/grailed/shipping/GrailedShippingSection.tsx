/*
 * Lays out Grailed's shipping: the address first, then the method choice or a notice about the
 * label, then the regions. A feature flag picks the layout. `useShipFrom` is called once here, so
 * the address section and the decision about the label rest on the same lookup.
 */
import { Container } from '#/components/BaseElements/Container'
import { Alert } from '#/components/messages/Alert'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { ShipFromSection } from './ShipFromSection'
import { ShippingMethods } from './ShippingMethods'
import { ShippingRegionsSection } from './ShippingRegionsSection'
import { useShipFrom } from './useShipFrom'

const shippingInfoText =
  'Grailed will provide a printable, buyer-paid shipping label instantly when your item sells within the US.'

/** In the older layout the seller chooses between Grailed's label and her own. In the newer, the address decides. */
export function GrailedShippingSection() {
  const addressDecides = useIsFlagEnabled('GRAILED_SHIPPING_V2_MOBILE')
  const shipFrom = useShipFrom()
  // Not a boolean until an address is matched, hence the strict comparison with `false` below.
  // Without a matched address neither the notice nor the stricter region rule applies.
  const getsLabel = shipFrom.address && Boolean(shipFrom.address.eligible_for_grailed_label)

  return (
    <>
      <Container gap="x2">
        <ShipFromSection {...shipFrom} />
        {!addressDecides && <ShippingMethods />}
        {addressDecides && getsLabel && <Alert blue iconName="alert-circle" text={shippingInfoText} />}
      </Container>
      <ShippingRegionsSection shipsWithoutLabel={addressDecides && getsLabel === false} />
    </>
  )
}
