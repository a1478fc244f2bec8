/** By row: 1 where the document matches, else 0. */
export type Matches = Uint8Array

export function matchesOf(size: number, rowLists: (number[] | undefined)[]): Matches {
  const matches = new Uint8Array(size)
  for (const rows of rowLists) for (const row of rows ?? []) matches[row] = 1
  return matches
}

/** The rows that match at least `needed` of the parts. */
export function atLeast(needed: number, size: number, parts: Matches[]): Matches {
  const counts = new Uint32Array(size)
  for (const part of parts) {
    for (let row = 0; row < size; row++) counts[row] = (counts[row] ?? 0) + (part[row] ?? 0)
  }
  const matches = new Uint8Array(size)
  for (let row = 0; row < size; row++) matches[row] = Number((counts[row] ?? 0) >= needed)
  return matches
}

export const not = (matches: Matches): Matches => matches.map((match) => 1 - match)
