import { isEqual } from 'es-toolkit'
import { useEffect } from 'react'
import { useFieldValue } from './useFieldValue'
import { useWriteTidied } from './useWriteDerived'

/**
 * Holds a value to a rule for as long as the caller is drawn: `settle` gives what is to stand in its place.
 * It must give back a value that is in order. An untouched item stays clean either way.
 */
export function useSettledField(name: string, settle: (value: unknown) => unknown): void {
  const write = useWriteTidied()
  const value = useFieldValue(name)
  const settled = settle(value)

  useEffect(() => {
    if (!isEqual(settled, value)) write(name, settled)
  }, [name, value, settled, write])
}
