/** Figures are ratios of two measurements of one run, so they compare across machines. */
export interface Figure {
  name: string
  ratio: number
  /** The ratio to stay under. */
  aim: number
  /** The measurements behind the ratio, in words. */
  detail: string
}

/** What a `*.bench.ts` file exports as `run`. */
export type Benchmark = () => Promise<Figure[]>
