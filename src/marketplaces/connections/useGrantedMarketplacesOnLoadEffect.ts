import { useEffect } from 'react'
import { useGrantsLoad } from './useGrantsLoad'

/** Loads the seller's grants into the store when the caller mounts, and tells how that goes. */
export function useGrantedMarketplacesOnLoadEffect() {
  const load = useGrantsLoad({ startsLoading: true })
  const { reload } = load
  useEffect(() => void reload(), [reload])
  return load
}
