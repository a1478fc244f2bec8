/** A browser's comes from a timer, and on a busy page selects the first key that was typed. */
export const SELECTS_BEFORE_TYPING = false

export function selectText(input: HTMLInputElement) {
  input.select()
  // Safari puts the caret after the focus, which ends a selection.
  const timer = setTimeout(() => input.select())
  return () => clearTimeout(timer)
}
