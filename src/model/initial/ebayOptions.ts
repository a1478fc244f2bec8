export const DURATION_DEFAULT = 'GTC'

/** eBay has one duration left for a fixed price. */
export const fixedDurationOptions = [{ value: DURATION_DEFAULT, label: "Good 'Til Cancelled" }] as const
