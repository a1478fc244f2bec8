/*
 * Names each value of the Mercari listing once, so that fields, effects and look-ups read and
 * write the same path. Values under the listing's overrides get their path from one builder, the
 * marketplace's own values from the other. `category` and `categoryId` overlap: the second is the
 * `id` inside the first, so a newly chosen category changes what both read.
 */
import { marketplacePath } from '#/model/fieldPaths'

const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.mercari

/** The paths of the Mercari listing's values in the item form. */
export const mercariFormNames = {
  location: getMarketplaceSpecificName('shipping.location'),
  deliveryMethod: getMarketplaceSpecificName('shipping.deliveryMethod'),
  payerId: getMarketplaceSpecificName('shipping.payerId'),
  carrierId: getMarketplaceSpecificName('shipping.carrierId'),
  localDeliveryPartnerIds: getMarketplaceSpecificName('shipping.localDeliveryPartnerIds'),
  mercariLocalInformation: getMarketplaceSpecificName('mercariLocalInformation'),
  smartPricing: getMarketplaceSpecificName('smartPricing'),
  floorPrice: getMarketplaceSpecificName('floorPrice'),
  tags: getMarketplaceSpecificName('tags'),
  overrides: {
    weight: getOverrideName('weight'),
    dimensions: getOverrideName('dimensions'),
    price: getOverrideName('price'),
    brand: getOverrideName('brand'),
    noBrand: getOverrideName('noBrand'),
    category: getOverrideName('categoryV2'),
    categoryId: getOverrideName('categoryV2.id'),

    primaryColor: getOverrideName('primaryColor'),
  },
} as const
