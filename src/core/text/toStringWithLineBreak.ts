/**
 * Separates entries by a paragraph and a line separator; anything but an array gives an empty
 * string.
 */
export const toStringWithLineBreak = (lines: unknown) =>
  Array.isArray(lines) ? lines.join('\u2029\u2028') : ''
