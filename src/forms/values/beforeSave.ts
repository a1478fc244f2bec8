import { useCallback, useEffect, useEffectEvent } from 'react'
import { createFormStore } from './createFormStore'

type Wait = () => Promise<unknown>

const useWaits = createFormStore<{ waits: readonly Wait[] }>({ waits: [] })

/** Makes every save of the enclosing form wait for values that are still on their way into it. */
export function useBeforeSave(wait: Wait): void {
  const store = useWaits()
  const latest = useEffectEvent(wait)

  useEffect(() => {
    const entry = () => latest()
    store.setState(({ waits }) => ({ waits: [...waits, entry] }))
    return () => store.setState(({ waits }) => ({ waits: waits.filter((other) => other !== entry) }))
  }, [store])
}

/** Gives a function that resolves once nothing is on its way into the form. */
export function useWaitForValues(): Wait {
  const store = useWaits()
  return useCallback(() => Promise.all(store.getState().waits.map((wait) => wait())), [store])
}
