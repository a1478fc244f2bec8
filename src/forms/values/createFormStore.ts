import { useFormContext } from 'react-hook-form'
import { createStore, type StoreApi } from 'zustand'

/** A hook that gives each form a store of its own, which goes when the form does. */
export function createFormStore<State>(initial: State) {
  const stores = new WeakMap<object, StoreApi<State>>()

  return function useFormStore(): StoreApi<State> {
    const { control } = useFormContext()
    const store = stores.get(control) ?? createStore(() => initial)
    stores.set(control, store)
    return store
  }
}
