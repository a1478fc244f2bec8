/*
 * Lays out the full screen for editing one field's photos: title, an optional note on overridden
 * photos, the sortable grid, failure messages, the upload box and warnings. The media store holds
 * the photos under `name`, and the parts of the screen either receive that list or follow the
 * store by the same name. Picking goes through `mediaAPI`, which changes the store, and the
 * changed list then redraws the counts, the limit check and the notices. The title and the
 * marketplace decide which extra parts appear.
 */
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { FormSectionTitle } from '#/forms/frame/FormSection'
import { MarketplaceSpecificExtraMedia } from '#/forms/marketplaces/MarketplaceSpecificExtraMedia'
import { lookUp } from '#/model/lookUp'
import { useMediaAPI } from '../operations/useMediaAPI'
import { GENERAL_PHOTOS } from '../photoPaths'
import { useMediaState } from '../store/mediaContexts'
import { BackgroundRemovalSection } from './BackgroundRemovalSection'
import { LaterPhotoGrid } from './LaterPhotoGrid'
import { type MediaFieldProps, photoLimitOf } from './MediaFieldProps'
import { PhotoFailures, WarningMsg } from './notices'
import { OverrideNote } from './OverrideNote'
import { UploadSection } from './UploadSection'
import { useInitializeMediaField } from './useInitializeMediaField'

export function MediaScreen(field: MediaFieldProps) {
  const { name, marketplaceID, overrideSource, sectionTitle = 'Item Photos' } = field
  const { media } = useMediaState(name)
  const mediaAPI = useMediaAPI(name)
  const hasEditor = useIsFlagEnabled('MOB_PHOTO_EDITOR')
  // The grid sets this to false while a photo is dragged and to true at the end, so that the
  // screen does not scroll away under the finger.
  const [isScrollable, setScrollable] = useState(true)
  const isFocused = useIsFocused()
  // One limit serves two purposes: the grid marks photos from this index on, and the upload button
  // is disabled once the list is this long.
  const limit = photoLimitOf(field)
  // A field that brings its own title gets no marketplace extra. With the default title, the
  // marketplace's entry is rendered if there is one.
  const Extra = field.sectionTitle ? undefined : lookUp(MarketplaceSpecificExtraMedia, marketplaceID)
  useInitializeMediaField(name)

  return (
    <Container scrollable scrollEnabled={isScrollable} fill gap="x4" paddingB="x6" testID="Media Screen">
      <Container>
        <FormSectionTitle marginT="zero">{sectionTitle}</FormSectionTitle>
        {hasEditor && media.length > 0 && <Txt.Hint>Tap your photos to edit them</Txt.Hint>}
      </Container>
      {overrideSource ? (
        <OverrideNote name={name} overrideSource={overrideSource} marketplaceID={marketplaceID} />
      ) : null}
      {/* Also while it is empty: the first grid is slow to build, which would hold up the first photos. */}
      <LaterPhotoGrid fieldName={name} limit={limit} setScrollable={setScrollable} />
      <PhotoFailures media={media} />
      {name === GENERAL_PHOTOS && <BackgroundRemovalSection fieldName={name} />}
      <UploadSection
        // Its message about the last choice of files does not outlast a step to another screen.
        key={String(isFocused)}
        isFull={media.length >= limit}
        onSelectImages={mediaAPI.openMediaSelector}
        onOpenCamera={mediaAPI.openCamera}
        overrideMarketplaceLimit={field.overrideMarketplaceLimit}
        customInfoMessage={field.customInfoMessage}
      />
      <WarningMsg imagesLength={media.length} marketplaceID={marketplaceID} />
      {Extra && <Extra />}
    </Container>
  )
}
