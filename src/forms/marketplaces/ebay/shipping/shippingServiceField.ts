import { asText } from '#/core/text/asText'
import type { FieldEntry } from '#/forms/fieldKinds'
import { marketplacePath } from '#/model/fieldPaths'
import { lookUp } from '#/model/lookUp'
import { eBayShippingOptions } from '#/model/marketplaces/ebayShipping/eBayShippingOptions'
import type { ShippingService } from '#/model/marketplaces/ebayShipping/ShippingService'

function filterShippingServices(costType: string, services: readonly ShippingService[]) {
  return services.filter(
    ({ shippingTypeOptions, isInternationalService }) =>
      shippingTypeOptions.some((type) => type === costType) &&
      !(costType === 'Calculated' && isInternationalService),
  )
}

function whyThereIsNone(costType: string, services: readonly ShippingService[]): string {
  if (services.length === 0) {
    return 'Tralix does not know the shipping services of your eBay site. Please opt into business policies.'
  }
  return costType
    ? 'Your eBay site has no shipping service with this cost type.'
    : 'Please choose a shipping cost type first.'
}

/** A site without a table is offered nothing: the codes of one site are not valid on another. */
export function shippingServiceField(site: string | undefined, costType: string): FieldEntry<'dropdown'> {
  const services = lookUp(eBayShippingOptions, site)?.shippingServiceOptions ?? []
  const options = filterShippingServices(costType, services)

  return {
    type: 'dropdown',
    label: 'Shipping Service',
    name: marketplacePath.ebay.getMarketplaceSpecificName('shippingService'),
    required: true,
    options,
    helperText: options.length === 0 ? whyThereIsNone(costType, services) : undefined,
    // A service that is no longer offered stays stored and would be listed, so the row still names it.
    formatViewValue: (code) => services.find(({ value }) => value === code)?.label ?? asText(code),
  }
}
