/*
 * Shows the entry to AI suggestions, with a help icon beside it, and leads to the screen where the
 * photos are chosen. Whether it appears depends on a feature flag, on the form's general photos
 * and on the suggestions store.
 */
import { useWatch } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { HelpIcon } from '#/components/Popup/HelpIcon'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { GENERAL_PHOTOS } from '#/forms/media/photoPaths'
import { useAISuggestionsActions, useAISuggestionsState } from '#/forms/suggestions/aiSuggestionsStore'

const ADVICE = 'We recommend using AI Suggestions for garment listings only.'

/** Offered from the item's first photo until it has suggestions. */
export function AISuggestionButton() {
  const isEnabled = useIsFlagEnabled('AI_SUGGESTIONS_MOBILE')
  // `compute` reduces the photos to a boolean, so the button renders again when the first photo
  // arrives or the last one goes, not at each change to a photo.
  const hasPhotos = useWatch({
    name: GENERAL_PHOTOS,
    compute: (photos?: unknown[]) => Boolean(photos?.length),
  })
  const { suggestions } = useAISuggestionsState()
  const { setImages } = useAISuggestionsActions()
  const { track } = useProductAnalytics()
  const navigation = useAppNavigation()
  if (!isEnabled || !hasPhotos || suggestions?.id) return null

  function choosePhotos() {
    // An earlier choice is dropped before the selector opens, so the first tap there picks a
    // cover.
    setImages({})
    track('AI Suggestions button clicked')
    navigation.navigate('AISuggestionMediaSelector')
  }

  return (
    <Container horizontal alignItems="center" gap="x4" paddingR="x3">
      <Btn
        outlineBlue
        fill
        iconName="sparkling"
        text="AI Suggestions"
        testID="ai-suggestion-button"
        onPress={choosePhotos}
      />
      <HelpIcon accessibilityLabel="About AI Suggestions" testID="help-ai-suggestion-icon" text={ADVICE} />
    </Container>
  )
}
