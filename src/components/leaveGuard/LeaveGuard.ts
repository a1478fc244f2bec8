import { createContext } from 'react'

export interface LeaveGuard {
  /** Whether leaving now would lose something. */
  holds(): boolean
  /** Makes the move at once if nothing would be lost, and else once the seller has saved or discarded. */
  askFirst(move: () => void): void
}

/** The guards inside a tab that is unmounted when it is left, in the order in which they were mounted. */
export const TabGuardsContext = createContext<Set<LeaveGuard> | undefined>(undefined)
