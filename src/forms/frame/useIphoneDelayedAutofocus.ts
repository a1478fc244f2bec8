import { useEffect, useRef } from 'react'
import { Platform } from 'react-native'
import type { InputHandle } from '#/components/inputs/Input'

const IS_DELAYED = Platform.OS === 'ios'
const DELAY = 150

/** Properties that focus an input as its screen opens. On iOS, focus during the transition gets lost. */
export function useIphoneDelayedAutofocus(isWanted = true) {
  const ref = useRef<InputHandle>(null)

  useEffect(() => {
    if (!IS_DELAYED || !isWanted) return
    const timer = setTimeout(() => ref.current?.focus(), DELAY)
    return () => clearTimeout(timer)
  }, [isWanted])

  return { ref, autoFocus: isWanted && !IS_DELAYED }
}
