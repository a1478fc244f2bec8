import { prettyNumber } from '#/core/numbers/formatNumber'

/** The size of a change, without a sign: the badge shows its direction. */
export function computeTrend(current: number, previous: number): string {
  if (!previous) return current ? '100%' : '0%'
  const percent = Math.abs(((current - previous) / previous) * 100)
  return `${prettyNumber(percent, percent < 1 ? 1 : 0)}%`
}
