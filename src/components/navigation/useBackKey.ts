import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useLayoutEffect, useRef } from 'react'
import { BackHandler } from 'react-native'

/** Takes Android's back key, in place of the navigator, while the screen is in front. */
export function useBackKey(onPress: () => void): void {
  const latest = useRef(onPress)
  useLayoutEffect(() => {
    latest.current = onPress
  })

  useFocusEffect(
    useCallback(() => {
      const listener = BackHandler.addEventListener('hardwareBackPress', () => {
        latest.current()
        return true
      })
      return () => listener.remove()
    }, []),
  )
}
