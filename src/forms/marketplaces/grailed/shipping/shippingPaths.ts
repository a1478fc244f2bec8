/*
 * Gathers the form paths of Grailed's shipping fields, so that code sharing a field uses the same
 * path.
 */
import { marketplacePath } from '#/model/fieldPaths'

const specific = marketplacePath.grailed.getMarketplaceSpecificName

/**
 * `domesticAmount` lies inside `regions`, as the amount of the region `us`.
 */
export const SHIPPING_PATHS = {
  address: specific('shippingForm.address'),
  freeShipping: specific('shippingForm.freeShipping'),
  method: specific('shippingForm.method'),
  label: specific('shippingForm.label'),
  signatureConfirmation: specific('shippingForm.signatureConfirmation'),
  regions: specific('shipping'),
  domesticAmount: specific('shipping.us.amount'),
}
