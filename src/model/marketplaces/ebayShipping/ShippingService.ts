type CostType = 'Flat' | 'Calculated' | 'Freight'

export interface ShippingService {
  label: string
  /** eBay's own code, misspellings ("Spped", "Traked") and all. */
  value: string
  isInternationalService: boolean
  shippingTypeOptions: readonly CostType[]
}

/**
 * The services of one kind, from their labels by code. Unless eBay's own wording is known, a label says
 * what the code says: it adds no delivery time, tracking or box size.
 */
export function services(
  reach: 'domestic' | 'international',
  shippingTypeOptions: readonly CostType[],
  labels: Record<string, string>,
): ShippingService[] {
  const isInternationalService = reach === 'international'
  return Object.entries(labels).map(([value, label]) => ({
    label,
    value,
    isInternationalService,
    shippingTypeOptions,
  }))
}
