import type { ComponentType } from 'react'

/** What the entries of every kind of field have in common. */
export interface FieldProps {
  /** The kind, which names the editor that the row opens. */
  type: string
  /** The path of the value in the form. Build it with `keyedPath` where its last key comes from outside. */
  name: string
  /** In US wording: it is translated where it is drawn. */
  label?: string
  /** The place in the walk from editor to editor. A field without one is not on the walk. */
  order?: number
  /** Draws the star. Validation is up to the form's schema. */
  required?: boolean
  readonly?: boolean
  disabled?: boolean
  /** The row says so in place of the value. */
  isLoading?: boolean
  /** Under the editor's input. */
  helperText?: string
  /** Drawn after the row's value (with `suffix`) and beside the editor's label: the AI marker and "Shuffle". */
  accessory?: ComponentType<{ name: string; suffix?: boolean }>
  /** Runs in place of opening the editor. */
  onPress?: () => void
}

/** A kind of field: its row in a form and its full-screen editor. Both get the form's entry as properties. */
export interface IsolatedField<Props extends FieldProps> {
  View: ComponentType<Props>
  /** Absent where the rows open the editor of another kind. */
  Screen?: ComponentType<Props>
  /** Whether the editor makes room for the keyboard. It does unless told otherwise. */
  hasKeyboard?: (field: Props) => boolean
}
