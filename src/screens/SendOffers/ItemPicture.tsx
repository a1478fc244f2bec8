/*
 * Draws the picture of an item to offer as a square of the given size. Without an image address it
 * shows a placeholder in the same style, so the space taken stays the same.
 */
import { NoPhoto } from '#/components/pictures/NoPhoto'
import { ProgressiveImg } from '#/components/pictures/ProgressiveImg'
import { borderRadius, colors } from '#/components/theme'
import type { EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'

export function ItemPicture({ item: { img, title }, size }: { item: EligibleItemToOffer; size: number }) {
  const style = {
    width: size,
    height: size,
    borderRadius: borderRadius.medium,
    backgroundColor: colors.grayLight,
  }
  if (!img) return <NoPhoto accessibilityLabel="No image found" style={style} />
  return <ProgressiveImg source={{ uri: img }} alt={`Image of ${title}`} style={style} />
}
