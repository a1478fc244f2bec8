import { useLayoutEffect, useRef } from 'react'
import type { InputHandle } from '#/components/inputs/Input'

/** A browser needs no delay, but would put the caret before a text of several lines. */
export function useIphoneDelayedAutofocus(isWanted = true) {
  const ref = useRef<InputHandle>(null)

  useLayoutEffect(() => {
    const input: unknown = ref.current
    if (input instanceof HTMLTextAreaElement) input.selectionStart = input.value.length
  }, [])

  return { ref, autoFocus: isWanted }
}
