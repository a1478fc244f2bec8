import { useEffect, useEffectEvent } from 'react'

/** Runs `act` once `isDue` has held for so many milliseconds, unless the component is gone by then. */
export function useDelayed(isDue: boolean, delay: number, act: () => void): void {
  const latest = useEffectEvent(act)

  useEffect(() => {
    if (!isDue) return
    const timer = setTimeout(() => latest(), delay)
    return () => clearTimeout(timer)
  }, [isDue, delay])
}
