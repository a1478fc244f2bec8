import type { Figure } from './Benchmark'

export function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN
}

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
