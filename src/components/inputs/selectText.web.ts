/** A browser's comes from a timer, and on a busy page selects the first key that was typed. */
export const SELECTS_BEFORE_TYPING = false

export function selectText(input: HTMLInputElement) {
  function select() {
    input.select()
    // A text too long for its input is known by its start.
    input.scrollLeft = 0
  }

  select()
  // Safari puts the caret after the focus, which ends a selection.
  const timer = setTimeout(select)
  return () => clearTimeout(timer)
}
