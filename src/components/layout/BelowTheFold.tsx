import { type PropsWithChildren, useDeferredValue } from 'react'

/** Draws its children just after the rest of the screen, which shows and takes presses meanwhile. */
export function BelowTheFold({ children }: PropsWithChildren) {
  return useDeferredValue(true, false) ? children : null
}
