import type { StoreApi } from 'zustand'

/** Resolves once the store's state meets the condition, at once if it does so now. */
export function until<State>(
  { getState, subscribe }: Pick<StoreApi<State>, 'getState' | 'subscribe'>,
  isMet: (state: State) => boolean,
): Promise<void> {
  return new Promise((resolve) => {
    if (isMet(getState())) return resolve()
    const stop = subscribe((state) => {
      if (!isMet(state)) return
      stop()
      resolve()
    })
  })
}
