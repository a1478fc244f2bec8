import { uniqBy } from 'es-toolkit'
import { useEffect, useEffectEvent, useState } from 'react'
import { handleException } from '#/core/errors/handleException'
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
  const currentValues = useEffectEvent(() => values)

  useEffect(() => {
    if (!source) return
    let isLatest = true
    const update = (change: (known: State['known']) => Partial<State>) => {
      if (isLatest) setState((current) => ({ ...current, ...change(current.known) }))
    }

    const asked = currentValues()
    update(() => ({ isLoading: true }))
    source(search, asked).then(
      (options) =>
        update((known) => ({
          answer: { options, values: asked },
          known: uniqBy([...options, ...known], ({ value }) => String(value)),
          isLoading: false,
          failure: undefined,
        })),
      (error: unknown) => {
        const { message } = handleException(error)
        update(() => ({ isLoading: false, failure: message }))
      },
    )
    return () => {
      isLatest = false
    }
  }, [source, search, occasion])

  return { ...state, isLoading: Boolean(source) && state.isLoading }
}
