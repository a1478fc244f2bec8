import { toNumber } from '#/core/numbers/toNumber'
import { partOf } from '#/forms/fields/parcel/measures'
import { ouncesToPounds } from '#/model/shipping/weightConversions'

// `upTo` is in pounds, and belongs to its band.

const COSTS = [
  { upTo: 0, price: 0 },
  { upTo: 0.5, price: 4.5 },
  { upTo: 0.75, price: 5.5 },
  { upTo: 1, price: 6.5 },
  { upTo: 5, price: 10 },
]

const HIGHEST_COST = 16.5

const SIZES = [
  { upTo: 0.5, label: 'Small', helper: 'Under 8oz' },
  { upTo: 1, label: 'Medium', helper: 'Under 16oz' },
  { upTo: 5, label: 'Large', helper: 'Under 5lb' },
]

/** What a package of this weight costs to ship, and the size that it counts as. */
export function suggestShipping(weight: unknown): { price: number; size?: (typeof SIZES)[number] } {
  const [pounds, ounces] = [partOf(weight, 'pounds'), partOf(weight, 'ounces')]
  if (pounds === '0' && ounces === '0') return { price: 0 }

  const total = toNumber(pounds, 0) + ouncesToPounds(ounces)
  const fits = ({ upTo }: { upTo: number }) => total <= upTo
  return { price: COSTS.find(fits)?.price ?? HIGHEST_COST, size: SIZES.find(fits) }
}
