/*
 * Mirrors a stored boolean in React state, so that a change is both shown and kept.
 */
import { useCallback, useEffect, useState } from 'react'
import { getDefaultStorage, type KeyValueStore } from './getStorage'

/** A marker kept on the device. Setting it to `undefined` deletes it. */
export function useStoredBoolean(
  key: string,
  defaultValue?: boolean,
  store: KeyValueStore = getDefaultStorage(),
) {
  // A stored false wins over the default, which applies only when nothing is stored.
  const [value, setValue] = useState(() => store.getBoolean(key) ?? defaultValue)

  useEffect(() => {
    // Writes the default to the store at mount if the key was absent.
    if (value !== undefined && value !== store.getBoolean(key)) store.set(key, value)
  }, [key, store, value])

  const setStoredValue = useCallback(
    (next: boolean | undefined) => {
      setValue(next)
      if (next === undefined) store.remove(key)
      else store.set(key, next)
    },
    [key, store],
  )

  return [value, setStoredValue] as const
}
