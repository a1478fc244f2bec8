import { toNumber } from './toNumber'

export const isDecimal = (value: number) => value % 1 !== 0

/** Cuts after the second decimal. Done on the digits, since 0.29 × 100 is just under 29. */
export function parseDecimal(value: unknown): number {
  const number = toNumber(value, 0)
  if (!isDecimal(number)) return number
  // The smallest numbers print with an exponent.
  if (Math.abs(number) < 0.01) return 0
  return Number(String(number).replace(/(\.\d\d)\d+$/, '$1'))
}
