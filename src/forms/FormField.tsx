import { type FieldEntry, kindOf } from './fieldKinds'

/** The row of one entry. It belongs into a `FormSection`. */
export function FormField(entry: FieldEntry) {
  const kind = kindOf(entry)
  return kind ? <kind.View {...entry} /> : null
}
