import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useLatest } from '#/core/hooks/useLatest'
import { takeBackKey } from './backKey'

/** Takes Android's back key or the browser's Back, in place of the navigator, while the screen is in front. */
export function useBackKey(onPress: () => void): void {
  const latest = useLatest(onPress)
  useFocusEffect(useCallback(() => takeBackKey(() => latest.current()), [latest]))
}
