import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { handleException } from '#/core/errors/handleException'
import { unlessStale } from './unlessStale'

export interface Lookup<Answer> {
  /** The answer to the question as it is now; never that to an earlier one. */
  answer?: Answer
  /** The handled message. It stays while the same question is tried again. */
  failure?: string
  isLoading: boolean
  retry(): void
}

interface Outcome<Answer> {
  question: string
  attempt: number
  answer?: Answer
  failure?: string
}

/**
 * Asks at once, and again whenever `about` changes: plain data, compared by content, that holds all on which
 * the answer depends. Without `ask` there is nothing to ask yet.
 */
export function useLookup<Answer>(ask: (() => Promise<Answer>) | undefined, about: unknown): Lookup<Answer> {
  const question = ask && JSON.stringify([about])
  const [attempt, setAttempt] = useState(0)
  const [outcome, setOutcome] = useState<Outcome<Answer>>()

  const start = useEffectEvent(() => {
    if (!ask || !question) return
    return unlessStale(
      ask(),
      (answer) => setOutcome({ question, attempt, answer }),
      (error) => setOutcome({ question, attempt, failure: handleException(error).message }),
    )
  })
  useEffect(() => start(), [question, attempt])

  const current = outcome?.question === question ? outcome : undefined
  return {
    answer: current?.answer,
    failure: current?.failure,
    isLoading: question !== undefined && current?.attempt !== attempt,
    retry: useCallback(() => setAttempt((count) => count + 1), []),
  }
}
