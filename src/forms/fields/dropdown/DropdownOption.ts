import type { ReactNode } from 'react'

/** Further fields travel with an option, and are stored with it under `selectAsObject`. */
export interface DropdownOption {
  value: string | number
  label: string
  /** A second line in the list. */
  helper?: string
  /** Shown, but not to be chosen. */
  disabled?: boolean
  extras?: object
  /** The row that offers the typed text as a new value. */
  isCustom?: boolean
}

/** A chip is told its place among the chosen options; a row of the list, the text that is searched for. */
export type RenderOption = (option: DropdownOption & { index?: number; search?: string }) => ReactNode

/**
 * Looks up the options for the typed text; the answer must also hold those of the stored `values`.
 * It rejects when it fails: the editor then says so, and the stored values stay.
 */
export type AsyncOptionCallback = (search: string, values: string[]) => Promise<readonly DropdownOption[]>

/** Where a dropdown's options come from, and how its choice is stored. */
export interface DropdownConfig {
  options?: readonly DropdownOption[]
  /** Keep its identity: a new function asks anew. */
  asyncOptionCallback?: AsyncOptionCallback
  /** The `options` are still on their way. */
  isLoading?: boolean
  /** A list is stored, in the order of choice. */
  multiple?: boolean
  /** Typed text may become a value of its own. */
  allowCustom?: boolean
  /** The options themselves are stored, not their values. */
  selectAsObject?: boolean
}
