/*
 * Maps a marketplace to the path of its photo list and shows that list as a strip. A list other
 * than the general one names the general photos as the source it overrides; the general list has
 * no source.
 */
import type { MarketplaceOrGeneral } from '#/model/marketplaces/marketplaces'
import type { MediaFieldProps } from './field/MediaFieldProps'
import { MediaStrip } from './field/MediaStrip'
import { GENERAL_PHOTOS, photosPathOf } from './photoPaths'

interface Props extends Pick<MediaFieldProps, 'order' | 'readonly' | 'disabled'> {
  marketplaceID: MarketplaceOrGeneral
}

/** The photos of the general form, or a marketplace's own list of them. */
export function MediaSections({ order = 1, ...field }: Props) {
  const name = photosPathOf(field.marketplaceID)
  const overrideSource = name === GENERAL_PHOTOS ? undefined : GENERAL_PHOTOS
  return <MediaStrip type="media" name={name} order={order} overrideSource={overrideSource} {...field} />
}
