import type { ComponentType } from 'react'
import { VestiaireMediaExtraComponent } from './vestiaire/VestiaireMediaExtraComponent'

/** What a marketplace adds at the foot of its photo screen. */
export const MarketplaceSpecificExtraMedia: Record<string, ComponentType> = {
  vestiaire: VestiaireMediaExtraComponent,
}
