import { isEqual } from 'es-toolkit'

/** One question to Mercari and what became of it. Only the latest question has a place. */
export interface Inquiry<Query, Answer> {
  status: 'idle' | 'loading' | 'loaded' | 'error'
  query?: Query
  answer?: Answer
  /** The handled message of a failure. */
  error?: string
}

export type Outcome<Query, Answer> = { query: Query } & ({ answer: Answer } | { error: string })

export const IDLE = { status: 'idle' } as const

/** Asking the same again keeps the answer meanwhile; that to another question is gone at once. */
export function asked<Query, Answer>(held: Inquiry<Query, Answer>, query: Query): Inquiry<Query, Answer> {
  return { status: 'loading', query, answer: about(held, query).answer }
}

/** The outcome of an older question comes too late, and changes nothing. */
export function ended<Query, Answer>(
  held: Inquiry<Query, Answer>,
  outcome: Outcome<Query, Answer>,
): Inquiry<Query, Answer> {
  if (!isEqual(held.query, outcome.query)) return held
  return 'error' in outcome ? { ...held, ...outcome, status: 'error' } : { ...outcome, status: 'loaded' }
}

/** What is known about this very question. */
export function about<Query, Answer>(held: Inquiry<Query, Answer>, query: Query): Inquiry<Query, Answer> {
  return isEqual(held.query, query) ? held : IDLE
}
