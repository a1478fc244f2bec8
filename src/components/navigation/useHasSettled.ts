import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useDelayed } from '#/core/hooks/useDelayed'

/** The second tap of a double tap comes within this time. */
export const DOUBLE_TAP_MS = 400

/**
 * False while the screen is covered, and for a moment after: the second tap of a double tap on "Done" lands
 * on whatever lay beneath it.
 */
export function useHasSettled(): boolean {
  const isFocused = useIsFocused()
  const [wasCovered, setCovered] = useState(false)
  if (!isFocused && !wasCovered) setCovered(true)
  useDelayed(isFocused && wasCovered, DOUBLE_TAP_MS, () => setCovered(false))
  return !wasCovered
}
