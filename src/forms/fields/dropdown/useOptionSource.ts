import { uniqBy } from 'es-toolkit'
import { useEffect, useEffectEvent, useState } from 'react'
import { handleException } from '#/core/errors/handleException'
import { unlessStale } from '#/core/hooks/unlessStale'
import type { AsyncOptionCallback, DropdownOption } from './DropdownOption'

interface State {
  /** The latest good answer, with the stored values for which it was asked. */
  answer?: { options: readonly DropdownOption[]; values: string[] }
  /** The options of all answers so far: a choice keeps its label while the seller searches on. */
  known: readonly DropdownOption[]
  isLoading: boolean
  failure?: string
}

interface Question {
  search: string
  values: string[]
  /** Any change of it asks again, as a new search does. */
  occasion?: unknown
}

/** Asks a source of options, if there is one. Only the answer to the latest question counts. */
export function useOptionSource(
  source: AsyncOptionCallback | undefined,
  { search, values, occasion }: Question,
) {
  const [state, setState] = useState<State>({ known: [], isLoading: true })
  const [attempts, setAttempts] = useState(0)
  const currentValues = useEffectEvent(() => values)

  useEffect(() => {
    if (!source) return
    const asked = currentValues()
    setState((current) => ({ ...current, isLoading: true }))
    return unlessStale(
      source(search, asked),
      (options) =>
        setState(({ known }) => ({
          answer: { options, values: asked },
          known: uniqBy([...options, ...known], ({ value }) => String(value)),
          isLoading: false,
        })),
      (error) => {
        const failure = handleException(error).message
        setState((current) => ({ ...current, isLoading: false, failure }))
      },
    )
  }, [source, search, occasion, attempts])

  return { ...state, isLoading: Boolean(source) && state.isLoading, retry: () => setAttempts(attempts + 1) }
}
