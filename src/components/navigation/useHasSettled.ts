import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { create } from 'zustand'
import { useDelayed } from '#/core/hooks/useDelayed'

/** The second tap of a double tap comes within this time. */
export const DOUBLE_TAP_MS = 400

/** The sheets over the whole app. They are counted here, since a bar beneath may be drawn anew just as one goes. */
const useSheets = create(() => ({ drawn: 0, lastGoneAt: 0 }))

/** Makes the caller a cover of every screen while it is drawn. */
export function useCoversScreens(): void {
  useEffect(() => {
    useSheets.setState(({ drawn }) => ({ drawn: drawn + 1 }))
    return () => useSheets.setState(({ drawn }) => ({ drawn: drawn - 1, lastGoneAt: Date.now() }))
  }, [])
}

/**
 * False while the screen is covered, and for a moment after: the second tap of a double tap on "Done" lands
 * on whatever lay beneath it.
 */
export function useHasSettled(): boolean {
  const isUnderSheet = useSheets(({ drawn }) => drawn > 0)
  const isCovered = !useIsFocused() || isUnderSheet
  const [wasCovered, setCovered] = useState(
    () => Date.now() - useSheets.getState().lastGoneAt < DOUBLE_TAP_MS,
  )
  if (isCovered && !wasCovered) setCovered(true)
  useDelayed(!isCovered && wasCovered, DOUBLE_TAP_MS, () => setCovered(false))
  return !wasCovered
}
