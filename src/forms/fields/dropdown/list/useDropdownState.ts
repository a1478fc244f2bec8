import { uniqBy } from 'es-toolkit'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { useDebounce } from '#/core/hooks/useDebounce'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { customOption } from '#/forms/fields/dropdown/storedChoice'
import { isSameText, searchOptions } from './searchOptions'
import { type ChoiceConfig, useChoice } from './useChoice'

const FILTER_DELAY = 100
const REQUEST_DELAY = 300

export interface DropdownStateConfig extends ChoiceConfig {
  /** The most choices of a multiple dropdown. */
  limit?: number
  /** Takes the typed text at a comma, and when the list is closed. */
  commitOnComma?: boolean
  /** The source's answer is shown as it comes: it knows matches that no label shows, and the best of them. */
  isRankedBySource?: boolean
  /** Called when the seller chooses a row, removes a chip or presses the clear mark. */
  onClear?: () => void
}

/** What a dropdown list shows, and what typing and pressing in it do. */
export function useDropdownState(config: DropdownStateConfig) {
  const { multiple, allowCustom, limit, isRankedBySource, onClear } = config
  /** Absent while the seller is not searching. */
  const [typed, setTyped] = useState<string>()
  const settled = useDebounce(typed ?? '', FILTER_DELAY)
  const search = typed ? settled : ''
  const choice = useChoice(config, useDebounce(typed ?? '', REQUEST_DELAY))
  const { options, chosen, storedKey } = choice
  const room = multiple && limit ? Math.max(0, limit - choice.count) : Number.POSITIVE_INFINITY
  const inputValue = typed ?? (multiple ? '' : (chosen[0]?.label ?? ''))

  const found = useMemo(() => {
    const taken = new Set(multiple ? chosen.map(({ value }) => value) : [])
    return searchOptions(options, isRankedBySource ? '' : search).filter(({ value }) => !taken.has(value))
  }, [options, search, chosen, multiple, isRankedBySource])

  const isChosen = (text: string) =>
    chosen.some(({ value, label }) => isSameText(value, text) || isSameText(label, text))
  const optionLabelled = (text: string) => options.find(({ label }) => isSameText(label, text))
  const custom = typed?.trim()
  const offersCustom = allowCustom && custom && !optionLabelled(custom) && !isChosen(custom)

  /** Chooses what the texts name. The typed text stays when it names nothing that can be chosen. */
  function selectFromString(texts: string[]) {
    const named = texts.map((text) => text.trim()).filter(Boolean)
    const fresh = uniqBy(named, (text) => text.toLowerCase()).filter((text) => !isChosen(text))
    const added = fresh
      .flatMap((text) => optionLabelled(text) ?? (allowCustom ? customOption(text) : []))
      .filter(({ disabled }) => !disabled)
      .slice(0, room)
    if (added.length > 0) choice.add(added)
    if (added.length > 0 || fresh.length === 0) setTyped(undefined)
  }

  // A value from outside the list, such as a suggestion, ends the search as a chosen row does.
  useEffect(() => {
    if (storedKey) setTyped(undefined)
  }, [storedKey])

  const commitTyped = useEffectEvent(() => config.commitOnComma && typed && selectFromString([typed]))
  useEffect(() => () => void commitTyped(), [])

  function finishSearch() {
    setTyped(undefined)
    onClear?.()
  }

  return {
    ...choice,
    inputValue,
    isSearching: Boolean(typed),
    search,
    isFull: room === 0,
    shown: offersCustom ? [{ ...customOption(custom), isCustom: true }, ...found] : found,
    type: (text: string) =>
      config.commitOnComma && /[^,],/.test(text) ? selectFromString(text.split(',')) : setTyped(text),
    submit: () => selectFromString([typed ?? '']),
    backspace: () => inputValue === '' && choice.remove(chosen.slice(-1)),
    choose(option: DropdownOption) {
      finishSearch()
      choice.add([option])
    },
    remove(removed: readonly DropdownOption[]) {
      finishSearch()
      choice.remove(removed)
    },
  }
}

export type DropdownState = ReturnType<typeof useDropdownState>
