import { range } from 'es-toolkit'

/** Room for a dot on the highest or lowest value, and for a figure over the highest bar. */
const INSET = { top: 18, bottom: 6 }
const MOST_SECTIONS = 5

export interface ValueAxis {
  ticks: number[]
  /** A value's distance from the plot's upper edge. */
  yOf(value: number): number
}

/** Spans the two values, with ticks on round whole numbers, 0 among them. */
export function valueAxis(bottom: number, top: number, plotHeight: number): ValueAxis {
  const leastStep = Math.max(1, (top - bottom) / MOST_SECTIONS)
  const magnitude = 10 ** Math.floor(Math.log10(leastStep))
  const step = magnitude * ([1, 2, 5].find((factor) => factor * magnitude >= leastStep) ?? 10)
  const height = plotHeight - INSET.top - INSET.bottom
  return {
    ticks: range(Math.ceil(bottom / step), Math.floor(top / step) + 1).map((count) => count * step),
    yOf: (value) => INSET.top + (height * (top - value)) / (top - bottom),
  }
}

const UNITS = [
  { from: 1e6, letter: 'M' },
  { from: 1e3, letter: 'K' },
]

/** "$450", "$1.5K" or "$1M", where `write` gives a number with so many decimals. */
export function shortFigure(value: number, write: (value: number, decimals: number) => string): string {
  const unit = UNITS.find(({ from }) => Math.abs(value) >= from)
  if (!unit) return write(value, 0)
  const tenths = Math.round((value / unit.from) * 10)
  return write(tenths / 10, tenths % 10 === 0 || Math.abs(tenths) >= 100 ? 0 : 1) + unit.letter
}
