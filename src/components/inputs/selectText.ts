import type { ComponentRef } from 'react'
import type { TextInput } from 'react-native'

/** Whether the platform's own `selectTextOnFocus` has selected before the first key can come. */
export const SELECTS_BEFORE_TYPING: boolean = true

/** Selects an input's whole text. The result, if any, calls off what is still to be done for it. */
export function selectText(input: ComponentRef<typeof TextInput>, text: string): (() => void) | undefined {
  input.setSelection(0, text.length)
  return undefined
}
