import type { Lookup } from '#/core/hooks/useLookup'
import type { DropdownOption } from './DropdownOption'

/** A dropdown whose options only a marketplace knows. While they are not to be had, `saved` stands for a stored choice. */
export function lookedUpChoice({ answer, isLoading }: Lookup<DropdownOption[]>, saved: string) {
  return {
    type: 'dropdown',
    required: true,
    options: answer,
    isLoading,
    // An editor keeps the options with which it was opened.
    disabled: !answer,
    savedLabel: answer ? undefined : saved,
  } as const
}
