/*
 * Lets the seller pick a cover and then a label among the item's general photos, and starts the
 * request for suggestions. The choice lives in the suggestions store and not in the screen, so it
 * outlasts the screen and can be used again for a retry. A tap on a second photo and the skip
 * button both end in the same function, the latter without a label.
 */
import { Image } from 'expo-image'
import labelSample from '#/assets/pictures/labelSample.png'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Page } from '#/components/layout/Page'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { HelpIcon } from '#/components/Popup/HelpIcon'
import { colors } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { GENERAL_PHOTOS } from '#/forms/media/photoPaths'
import { SelectablePhoto } from '#/forms/media/SelectablePhoto'
import type { MediaItem } from '#/forms/media/store/MediaItem'
import { useMediaState } from '#/forms/media/store/mediaContexts'
import type { ChosenPhotos } from '#/forms/suggestions/aiSuggestionsState'
import { useAISuggestionsActions, useAISuggestionsState } from '#/forms/suggestions/aiSuggestionsStore'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useGetAISuggestions } from './useGetAISuggestions'

function LabelSample() {
  return (
    <Container centered gap="x4">
      <Image source={labelSample} accessibilityLabel="" style={{ width: 225, height: 188 }} />
      <Txt align="center">Here's what a typical clothing label looks like</Txt>
    </Container>
  )
}

function SkipSection({ skip }: { skip: () => void }) {
  return (
    <>
      <Container horizontal alignItems="center" gap="x3">
        <HelpIcon
          color={colors.blue}
          accessibilityLabel="Show a sample label"
          testID="help-ai-suggestion-icon"
          text={<LabelSample />}
        />
        <Txt fill>Now, select a label image that shows the brand and size</Txt>
      </Container>
      <Btn
        outlineBlackLightPlus1
        text="Skip, I don't have a label"
        testID="ai-suggestions-skip-button"
        onPress={skip}
      />
    </>
  )
}

/** First the cover, then the label: the second tap asks for the suggestions. */
export function AISuggestionMediaSelectorScreen() {
  const { media } = useMediaState(GENERAL_PHOTOS)
  const { cover, label } = useAISuggestionsState().images
  const { setImages } = useAISuggestionsActions()
  const { getSuggestions } = useGetAISuggestions()
  const { isNewItem } = useItemSelectors()
  const hasItemActions = useIsFlagEnabled('MOB_ITEM_ACTIONS')
  const { goBack } = useAppNavigation()

  // Stores the choice before the request starts. Skipping passes only a cover, which also clears
  // any label kept in the store.
  function fetchSuggestions(chosen: ChosenPhotos) {
    setImages(chosen)
    // A new item leaves this screen when it is opened under its identifier.
    if (!(hasItemActions && isNewItem())) goBack()
    // Not awaited: the request goes on after the screen has closed, and its outcome is reported
    // through the store.
    getSuggestions(chosen)
  }

  // Roles are matched by `uid`, not by object, because the store may hold an older copy of the
  // photo than the media list does.
  const roleOf = ({ uid }: MediaItem) =>
    uid === cover?.uid ? 'Cover' : uid === label?.uid ? 'Label' : undefined

  // The order of the branches matters. With nothing chosen, a tap on A makes it the cover; a
  // second tap on A clears it, while a tap on B asks for suggestions with A as cover and B as
  // label. Once both are set, only a tap on B has an effect, and it removes the label. The cover
  // can therefore be changed only after the label has been taken away.
  function toggle(photo: MediaItem) {
    if (!cover) setImages({ cover: photo })
    else if (roleOf(photo) === 'Label') setImages({ cover })
    else if (label) return
    else if (roleOf(photo) === 'Cover') setImages({})
    else fetchSuggestions({ cover, label: photo })
  }

  return (
    <Page safeArea testID="analytics-screen-container">
      <Txt.Title role="heading" aria-level={2}>
        Select Two Images to Use
      </Txt.Title>
      <Container horizontal flexWrap="wrap" gap="x2">
        {media.map((photo, index) => (
          <SelectablePhoto
            key={photo.uid}
            media={photo}
            isSelected={Boolean(roleOf(photo))}
            caption={roleOf(photo)}
            accessibilityLabel={[`Photo ${index + 1}`, roleOf(photo)].join(' ').trim()}
            testID={`ai-suggestion-media-${photo.uid}`}
            onPress={() => toggle(photo)}
          />
        ))}
      </Container>
      {cover ? (
        <SkipSection skip={() => fetchSuggestions({ cover })} />
      ) : (
        <Txt>Select a cover image that best represents your item</Txt>
      )}
    </Page>
  )
}
