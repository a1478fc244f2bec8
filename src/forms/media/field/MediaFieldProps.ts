import type { FieldProps } from '#/forms/frame/IsolatedField'
import { lookUp } from '#/model/lookUp'
import { MAX_NUMBER_OF_IMAGES } from '#/model/marketplaces/limits'

export interface MediaFieldProps extends FieldProps {
  marketplaceID?: string
  /** The path of the list that this one overrides. */
  overrideSource?: string
  sectionTitle?: string
  sectionSubTitle?: string
  /** Shown while there are no photos. */
  customLabel?: string
  /** The most photos, in place of the marketplace's limit. */
  overrideMarketplaceLimit?: number
  /** Under the upload button. */
  customInfoMessage?: string
}

/** How many of the field's photos are used. The seller may keep more. */
export function photoLimitOf({ overrideMarketplaceLimit, marketplaceID = 'general' }: MediaFieldProps) {
  return (overrideMarketplaceLimit ?? lookUp(MAX_NUMBER_OF_IMAGES, marketplaceID)) || Number.POSITIVE_INFINITY
}
