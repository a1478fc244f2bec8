import { useEffect, useEffectEvent, useMemo } from 'react'
import type { DropdownConfig, DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { asArray, getSelectedOptions, keyOf } from '#/forms/fields/dropdown/storedChoice'
import { useOptionSource } from '#/forms/fields/dropdown/useOptionSource'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteTidied } from '#/forms/values/useWriteDerived'
import { useWriteField } from '#/forms/values/writeField'

const NO_OPTIONS: readonly DropdownOption[] = []

export interface ChoiceConfig extends DropdownConfig {
  name: string
  /** After each write, with all that is chosen now: for a single choice, one option or none. */
  onGetOptionSelected?: (chosen: DropdownOption[]) => void
}

/**
 * A dropdown's options and its choice among them. The choice lives in the form alone, and each change
 * touches only the elements that it names: one whose option has not been loaded stays stored.
 */
export function useChoice(config: ChoiceConfig, search: string) {
  const { name, multiple, allowCustom, options: given = NO_OPTIONS } = config
  const write = useWriteField()
  const writeTidied = useWriteTidied()
  const value = useFieldValue(name)
  const stored = asArray(value).slice(0, multiple ? undefined : 1)
  const source = useOptionSource(config.asyncOptionCallback, {
    search,
    values: stored.map(keyOf),
  })
  const known = useMemo(() => [...source.known, ...given], [source.known, given])
  const chosen = useMemo(
    () => getSelectedOptions(value, known, allowCustom).slice(0, multiple ? undefined : 1),
    [value, known, allowCustom, multiple],
  )

  function store(elements: unknown[], put = write) {
    put(name, multiple ? elements : (elements[0] ?? ''))
    config.onGetOptionSelected?.(getSelectedOptions(elements, known, allowCustom))
  }

  function removeKeys(keys: string[], put = write) {
    const kept = stored.filter((element) => !keys.includes(keyOf(element)))
    if (kept.length < stored.length) store(kept, put)
  }

  const options = source.answer?.options ?? given
  const isComplete = config.asyncOptionCallback ? Boolean(source.answer) : !config.isLoading
  const dropWhatIsNotOffered = useEffectEvent(() => {
    const judged = source.answer?.values ?? stored.map(keyOf)
    removeKeys(
      judged.filter((key) => !known.some((option) => String(option.value) === key)),
      (path, kept) => writeTidied(path, kept),
    )
  })

  // An empty list says nothing about a stored value: it is what a source gives that is not ready.
  useEffect(() => {
    if (isComplete && options.length > 0 && !allowCustom) dropWhatIsNotOffered()
  }, [isComplete, options, allowCustom])

  return {
    options,
    chosen,
    /** With the stored values whose options are not known. */
    count: stored.length,
    /** Of a single choice, also before its option is known. */
    storedKey: multiple ? undefined : stored.map(keyOf)[0],
    isLoading: Boolean(config.isLoading) || source.isLoading,
    failure: source.failure,
    retry: source.retry,
    remove: (removed: readonly DropdownOption[]) => removeKeys(removed.map(({ value }) => String(value))),
    add(added: readonly DropdownOption[]) {
      const elements = added.map((option) => (config.selectAsObject ? option : option.value))
      store(multiple ? [...stored, ...elements] : elements)
    },
  }
}
