/*
 * While work is unsaved, cancelling beforeunload makes the browser ask in its own words before the
 * page goes.
 */
import { useEffect } from 'react'

export function useAskBeforePageCloses(isUnsaved: boolean): void {
  useEffect(() => {
    if (!isUnsaved) return
    const ask = (event: BeforeUnloadEvent) => event.preventDefault()
    window.addEventListener('beforeunload', ask)
    return () => window.removeEventListener('beforeunload', ask)
  }, [isUnsaved])
}
