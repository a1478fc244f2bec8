/** A stored value as a field shows it. Items come from many sources, so a value may be of any type. */
export const asText = (value: unknown) =>
  typeof value === 'string' || Number.isFinite(value) ? String(value) : ''
