// The back end reads these two texts in place of an amount.
const FREE = 'FREE SHIPPING'
const CALCULATED = 'Calculated by ebay'

export interface CostTerms {
  isFree: boolean
  costType: string
}

/** The cost that the terms dictate. Without one, the seller names the amount. */
export function dictatedCost({ isFree, costType }: CostTerms): string | undefined {
  if (isFree) return FREE
  return costType === 'Calculated' ? CALCULATED : undefined
}

/** What a stored cost becomes under these terms. */
export function settleCost(cost: unknown, terms: CostTerms): unknown {
  const isLeftOver = cost === FREE || (cost === CALCULATED && terms.costType === 'Flat')
  return dictatedCost(terms) ?? (isLeftOver ? '' : cost)
}
