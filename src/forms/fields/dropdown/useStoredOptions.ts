import { useEffect } from 'react'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import type { AsyncOptionCallback } from './DropdownOption'
import { asArray, keyOf } from './storedChoice'
import { useOptionSource } from './useOptionSource'

/** Looks up the options of a row's value. A row has no "Try Again": it asks again on the seller's return. */
export function useStoredOptions(source: AsyncOptionCallback | undefined, value: unknown) {
  const navigation = useAppNavigation()
  const { known, isLoading, failure, retry } = useOptionSource(source, {
    search: '',
    values: asArray(value).map(keyOf),
    occasion: value,
  })

  useEffect(
    () => (failure ? navigation.addListener('focus', retry) : undefined),
    [failure, navigation, retry],
  )

  return { known, isLoading }
}
