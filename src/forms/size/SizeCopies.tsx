/*
 * Mounts one component without output for each marketplace in a fixed list, and each runs the size
 * hook for its own marketplace.
 */
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { useSizeFieldOverride } from './useSizeFieldOverride'

const KNOWN_TO_THE_MAPPER = ['ebay', 'etsy', 'poshmark', 'mercari', 'grailed', 'depop', 'vinted'] as const

/**
 * A component for each marketplace gives each hook call its own state and effects.
 */
function SizeCopy({ marketplaceID }: { marketplaceID: Marketplace }) {
  useSizeFieldOverride(marketplaceID)
  return null
}

/** Carries the general size into the marketplaces' category fields. Draws nothing. */
export function SizeCopies() {
  return KNOWN_TO_THE_MAPPER.map((marketplaceID) => (
    <SizeCopy key={marketplaceID} marketplaceID={marketplaceID} />
  ))
}
