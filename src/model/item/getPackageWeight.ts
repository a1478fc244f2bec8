import type { Weight } from './GeneralDetails'

/** The weight in whole ounces; fractions of either part are cut off. */
export function getPackageWeight(weight?: Partial<Weight> | null): number {
  return Number.parseInt(weight?.pounds || '0', 10) * 16 + Number.parseInt(weight?.ounces || '0', 10)
}
