import type { ReactNode } from 'react'

/** A hidden tab only lies behind the open one, where the keyboard's focus would still walk through it. */
export const OutOfReach = ({ when, children }: { when: boolean; children: ReactNode }) => (
  <div inert={when} style={{ display: 'contents' }}>
    {children}
  </div>
)
