import type { ReactNode } from 'react'

// A phone detaches a hidden tab by itself.
export const OutOfReach = ({ children }: { when: boolean; children: ReactNode }) => children
