import { useStore } from 'zustand'
import { createFormStore } from '#/forms/values/createFormStore'

const useAttempts = createFormStore({ attempt: 1 })

/** The item is loaded anew with each attempt. */
export function useLoadAttempt() {
  const store = useAttempts()
  const { attempt } = useStore(store)
  return { attempt, retry: () => store.setState({ attempt: attempt + 1 }) }
}
