/*
 * Judges by the window's current width, so turning or resizing can change the answer.
 */
import { useWindowDimensions } from 'react-native'

const TABLET_WIDTH = 600

export function useIsTablet(): boolean {
  return useWindowDimensions().width >= TABLET_WIDTH
}
