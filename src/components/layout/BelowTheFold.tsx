import { type ReactNode, useDeferredValue } from 'react'

interface Props {
  children: ReactNode
  /** Drawn until then in the children's place. */
  meanwhile?: ReactNode
}

/** Draws its children just after the rest of the screen, which shows and takes presses meanwhile. */
export function BelowTheFold({ children, meanwhile = null }: Props) {
  return useDeferredValue(true, false) ? children : meanwhile
}
