import { range } from 'es-toolkit/math'

const DEFAULT_PADDING = 2

/** Pages count from 1. The run keeps its length by sliding inwards at either end. */
function getPaginationSerie(current: number, total: number, padding: number): number[] {
  const first = Math.max(Math.min(current - padding, total - 2 * padding), 1)
  return range(first, Math.min(first + 2 * padding, total) + 1)
}

/** The pages around the current one, and the last page after an ellipsis if they do not reach it. */
export function getPaginationOptions(
  current: number,
  total: number,
  padding = DEFAULT_PADDING,
): (number | 'ellipsis')[] {
  const run = getPaginationSerie(current, total, padding)
  return (run.at(-1) ?? total) < total ? [...run.slice(0, -1), 'ellipsis', total] : run
}
