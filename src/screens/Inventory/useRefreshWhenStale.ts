import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { onActionEnd } from '#/item/listing/runningActions'

/** For a screen that lists items from the search. Each request for a refresh comes in new `params`. */
export function useRefreshWhenStale(refreshList: () => unknown, params?: { refresh?: boolean }) {
  const isFocused = useIsFocused()
  const refresh = useEffectEvent(() => void (isFocused && refreshList()))
  const wasLeft = useRef(false)

  // On every return: not each way back from an item asks, such as the system's back button.
  useEffect(() => {
    if (wasLeft.current || params?.refresh) refresh()
    wasLeft.current = !isFocused
  }, [isFocused, params])

  // The seller need not wait in the editor for a listing, a delisting or a copy to end.
  useEffect(() => onActionEnd(() => refresh()), [])
}
