import { useEffect, useState } from 'react'
import { awaitEnabledFeatures } from './flagClient'

/** True once the seller's flags are known, or the wait for them has run out: an outage locks nobody out. */
export function useFlagsReady(): boolean {
  const [isReady, setIsReady] = useState(false)

  useEffect(() => {
    awaitEnabledFeatures().then(() => setIsReady(true))
  }, [])

  return isReady
}
