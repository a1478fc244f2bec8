/*
 * Turns raw timings into the figures that the benchmarks return. Times are gathered in
 * milliseconds, reduced to a median, and set against a reference as a ratio with an aim and a
 * readable detail.
 */
import type { Page } from '@playwright/test'
import type { Figure } from './Benchmark'

/**
 * Sorts a copy, so the caller's order stays. An even count gives the upper of the two middle
 * values, so 1, 2, 3, 4 gives 3; an empty list gives NaN.
 */
export function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN
}

/**
 * Awaiting the result lets it time plain functions and promises alike.
 */
export async function milliseconds(work: () => unknown): Promise<number> {
  const start = performance.now()
  await work()
  return performance.now() - start
}

/** The median of several measurements, taken one after another. */
export async function medianOf(rounds: number, measure: () => Promise<number>): Promise<number> {
  const values: number[] = []
  for (let round = 0; round < rounds; round++) values.push(await measure())
  return median(values)
}

export function ratioFigure(name: string, measuredMs: number, referenceMs: number, aim: number): Figure {
  const detail = `${measuredMs.toFixed(1)} ms to ${referenceMs.toFixed(1)} ms`
  return { name, ratio: measuredMs / referenceMs, aim, detail }
}

/** Its aim is none at all. */
export function redrawFigure(name: string, redrawn: number, all: number): Figure {
  // The aim stands just above zero because a figure has to be under it to pass: 0 of 100 does, 1
  // of 100 doesn't.
  return { name, ratio: redrawn / all, aim: 0.001, detail: `${redrawn} of ${all}` }
}

/** Types into the input that has the focus, and gives the page's script time for each key. */
export async function scriptTimePerKey(page: Page, keys: string[]): Promise<number> {
  const devTools = await page.context().newCDPSession(page)
  // Counts the thread's processor time instead of the clock, so the 30 ms that each key is held
  // down don't weigh in.
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' })
  async function scriptTime() {
    const { metrics } = await devTools.send('Performance.getMetrics')
    // The metric is in seconds, hence the factor. It is also a running total, so only the
    // difference between two readings tells what the keys cost.
    return (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? Number.NaN) * 1000
  }

  const start = await scriptTime()
  for (const key of keys) await page.keyboard.press(key, { delay: 30 })
  const time = (await scriptTime()) - start
  await devTools.detach()
  return time / keys.length
}
