/*
 * Lets the seller pick photos of one media field and queue them for background removal. The
 * selection is not kept in this component: it is the 'selected' status of the photos in the media
 * store. A tap goes out as a store action and comes back as a changed media list, from which the
 * checkbox, the marks on the photos and the count on the button are worked out.
 */
import { useEffect } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Checkbox } from '#/components/inputs/Checkbox'
import { BottomBar } from '#/components/layout/BottomBar'
import { Page } from '#/components/layout/Page'
import { openLink } from '#/components/messages/openLink'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { SVGImages } from '#/components/pictures/SVGImages'
import { colors } from '#/components/theme'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { BACKGROUND_REMOVER_SITE_URL } from '#/core/settings/helpAddresses'
import { SelectablePhoto } from '#/forms/media/SelectablePhoto'
import { useMediaActions, useMediaState } from '#/forms/media/store/mediaContexts'
import { withStatus } from '#/forms/media/store/mediaSelectors'

export function BackgroundRemovalScreen({ route }: ScreenProps<'BackgroundRemoval'>) {
  const { fieldName } = route.params
  // The cleanup effect below depends on toggleAllSelectedMedia. Were it a new function on each
  // render, the cleanup would run each time and drop the selection.
  const { toggleSelectedMedia, toggleAllSelectedMedia, toBGRQueue } = useMediaActions()
  const { goBack } = useAppNavigation()
  const { track } = useProductAnalytics()
  // Selecting a photo replaces its 'uploaded' status, so both statuses are asked for. With
  // 'uploaded' alone a photo would leave the grid when tapped. Photos that are still uploading or
  // have failed are left out.
  const offered = withStatus(useMediaState(fieldName).media, 'uploaded', 'selected')
  const selected = withStatus(offered, 'selected')
  // With 3 of 5 photos selected this is false, and the checkbox selects the rest. With 5 of 5 it
  // is true, and the same press clears them all.
  const areAllSelected = selected.length === offered.length

  // A selection lasts as long as this screen.
  useEffect(
    () => () => toggleAllSelectedMedia({ fieldName, payload: { selectAll: false } }),
    [fieldName, toggleAllSelectedMedia],
  )

  // Loops over the list of this render, so a status that changes while photos are being queued
  // does not shorten the loop. Going back comes last, since leaving the screen runs the cleanup
  // that clears the selection.
  function removeBackgrounds() {
    for (const payload of selected) toBGRQueue({ fieldName, payload })
    track('Remove Background button clicked')
    goBack()
  }

  return (
    <Container fill testID="background-removal-screen">
      <Page>
        <Container>
          <Txt.Title role="heading" aria-level={2}>
            Select Images
          </Txt.Title>
          <Txt color={colors.blackLightPlus1}>Tap on an image to select it or check “Select All”</Txt>
        </Container>
        <Checkbox
          name="selectAll"
          label="Select All"
          value={areAllSelected}
          onChange={() => toggleAllSelectedMedia({ fieldName, payload: { selectAll: !areAllSelected } })}
        />
        <Container horizontal flexWrap="wrap" gap="x2">
          {offered.map((media, index) => (
            <SelectablePhoto
              key={media.uid}
              media={media}
              isSelected={media.status === 'selected'}
              accessibilityLabel={`Photo ${index + 1}`}
              testID={`background-removal-image-${media.uid}`}
              onPress={() => toggleSelectedMedia({ fieldName, payload: media })}
            />
          ))}
        </Container>
        <ClickableViewComponent
          role="link"
          accessibilityLabel="PhotoRoom Logo"
          alignSelf="center"
          style={{ marginTop: 'auto' }}
          onPress={() => openLink(BACKGROUND_REMOVER_SITE_URL)}
        >
          <SVGImages id="photoroom" size={120} />
        </ClickableViewComponent>
      </Page>
      <BottomBar>
        <Btn
          primary
          fill
          text={`Remove Background (${selected.length})`}
          testID="action-remove-background-button"
          disabled={selected.length === 0}
          onPress={removeBackgrounds}
        />
      </BottomBar>
    </Container>
  )
}
