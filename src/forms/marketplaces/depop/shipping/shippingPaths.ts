/*
 * Names the form paths of the Depop shipping fields in one place, so the section, the label and
 * the method field read and write the same values.
 */
import { marketplacePath } from '#/model/fieldPaths'

const own = marketplacePath.depop.getMarketplaceSpecificName

/**
 * Carrier, payer, address and parcel size belong to one label, the first entry of shippingMethods;
 * the chosen method itself is stored outside it.
 */
export const shippingPaths = {
  location: own('location.id'),
  method: own('shippingMethod'),
  nationalCost: own('nationalShippingCost'),
  internationalCost: own('internationalShippingCost'),
  carrier: own('shippingMethods.0.shippingProviderId'),
  payer: own('shippingMethods.0.payer'),
  address: own('shippingMethods.0.shipFromAddressId'),
  parcelSize: own('shippingMethods.0.parcelSizeId'),
}
