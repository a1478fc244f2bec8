import { noop, withTimeout } from 'es-toolkit'
import { useCallback, useEffect, useEffectEvent } from 'react'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { createFormStore } from './createFormStore'

/** A marketplace's copy that may still stand for an earlier general value, since its look-up has no answer. */
export interface LaggingCopy {
  marketplace: Marketplace
  /** As the seller knows the field. */
  field: string
  /** With this it can catch up on a later visit. */
  resume: { path: string; followed: unknown }
}

/** `toListOn` is the marketplace that is about to get the item as saved, if any. */
type Wait = (toListOn?: string) => Promise<LaggingCopy[]>

/** A catalogue that does not answer must not keep the seller's own edits from being saved. */
const LONGEST_WAIT_FOR_LOOK_UPS = 3000

export const waitForLookUps = (lookUps: () => Promise<unknown>) =>
  withTimeout(lookUps, LONGEST_WAIT_FOR_LOOK_UPS).catch(noop)

const useWaits = createFormStore<{ waits: readonly Wait[] }>({ waits: [] })

/** Makes every save of the enclosing form wait for values that are still on their way into it. */
export function useBeforeSave(wait: Wait): void {
  const store = useWaits()
  const latest = useEffectEvent(wait)

  useEffect(() => {
    const entry: Wait = (toListOn) => latest(toListOn)
    store.setState(({ waits }) => ({ waits: [...waits, entry] }))
    return () => store.setState(({ waits }) => ({ waits: waits.filter((other) => other !== entry) }))
  }, [store])
}

/** Gives a function that resolves once the waiting is over, to the copies whose values have not come. */
export function useWaitForValues(): Wait {
  const store = useWaits()
  return useCallback(
    async (toListOn) => (await Promise.all(store.getState().waits.map((wait) => wait(toListOn)))).flat(),
    [store],
  )
}
