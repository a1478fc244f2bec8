import { compare } from 'compare-versions'

interface Versions {
  minRequiredVersion?: string
  currentVersion?: string
}

/** Throws for a text that is no semantic version. */
export function hasMinRequiredVersion({ minRequiredVersion, currentVersion }: Versions): boolean {
  if (!minRequiredVersion) return true
  return currentVersion !== undefined && compare(currentVersion, minRequiredVersion, '>=')
}
