import { useRef } from 'react'
import type { GestureResponderEvent, ViewProps } from 'react-native'

/** How far the finger is from where it went down. */
type OnMove = (distance: { dx: number; dy: number }) => void

/** The properties that make a view follow a finger. `onStart` is told where in the view that went down. */
export function useDrag(onStart: (place: { x: number; y: number }) => OnMove): ViewProps {
  const drag = useRef<{ pageX: number; pageY: number; onMove: OnMove }>(undefined)

  return {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant({ nativeEvent: { pageX, pageY, locationX, locationY } }: GestureResponderEvent) {
      drag.current = { pageX, pageY, onMove: onStart({ x: locationX, y: locationY }) }
    },
    onResponderMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      drag.current?.onMove({ dx: pageX - drag.current.pageX, dy: pageY - drag.current.pageY })
    },
  }
}
