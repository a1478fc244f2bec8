export interface HitAreaProps {
  slop: number
}

/** A phone widens the touch area by `hitSlop` itself. */
export function HitArea(_: HitAreaProps) {
  return null
}
