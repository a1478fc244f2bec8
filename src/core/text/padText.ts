/** Pads in front. A longer value stays whole. */
export function leading(value: string | number, width: number, pad = ' '): string {
  const text = String(value)
  return text.length > width ? text : (pad.repeat(width - text.length) + text).slice(0, width)
}

/** Pads at the end. A longer value is cut. */
export function padding(value: string | number, width: number, pad = ' '): string {
  return String(value).padEnd(width, pad).slice(0, width)
}
