export function calculatePercent(total: number, part: number): string {
  // Multiplied first: 29 / 100 × 100 is just under 29.
  return `${total > 0 ? Math.floor((part * 100) / total) : 0}%`
}
