/** Chance that repeats itself: the same seed gives the same answers. */
export function seededChance(seed: number) {
  let state = seed

  /** From 0 up to 1, by the generator known as Mulberry32. */
  function next(): number {
    state = (state + 0x6d2b79f5) | 0
    let bits = Math.imul(state ^ (state >>> 15), state | 1)
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61)
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32
  }

  const below = (limit: number) => Math.floor(next() * limit)
  const happens = (probability: number) => next() < probability
  return {
    below,
    happens,
    oneOf: <Value>(values: readonly Value[]) => values[below(values.length)] as Value,
    someOf: <Value>(values: readonly Value[], probability: number) =>
      values.filter(() => happens(probability)),
  }
}

export type Chance = ReturnType<typeof seededChance>
