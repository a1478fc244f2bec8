/** Grailed's shipping regions besides the United States. */
export const shippingCountries = [
  { value: 'ca', label: 'Canada' },
  { value: 'uk', label: 'United Kingdom' },
  { value: 'eu', label: 'Europe' },
  { value: 'au', label: 'Australia / NZ' },
  { value: 'asia', label: 'Asia' },
  { value: 'other', label: 'Other' },
] as const

/**
 * The United States stands apart because a new Grailed listing writes that region itself, enabled
 * at 30, and maps only the others to disabled ones.
 */
export const allShippingRegions = [{ value: 'us', label: 'United States' }, ...shippingCountries] as const
