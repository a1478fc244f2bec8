/** The nearest whole price as text, halves going up. An empty or unreadable price comes back as it is. */
export function roundPrice<Price extends string | number | null | undefined>(price: Price): Price | string {
  const rounded = Math.round(Number(price))
  return price && Number.isFinite(rounded) ? String(rounded) : price
}
