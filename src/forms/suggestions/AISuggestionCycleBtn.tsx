/*
 * Marks a form field that has AI suggestions and, in the field's editor, offers a button that puts
 * the next suggestion into the form. The field's path is looked up in a fixed table that tells
 * which list to read from the suggestions state. That list goes to the button, which compares it
 * with the field's current value to choose what to write. Nothing is drawn when the flag is off,
 * the path is not in the table or the list is empty.
 */
import { cloneDeep } from 'es-toolkit'
import { use } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { colors } from '#/components/theme'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { TileButton } from '#/forms/frame/TileButton'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import { lookUp } from '#/model/lookUp'
import { AISuggestionsStateContext } from './aiSuggestionsStore'
import { nextSuggestion } from './nextSuggestion'

/**
 * The keys are form paths, `list` is the key in the suggestions and `trackedAs` the name sent to
 * analytics. They can differ: `generalDetails.categoryV2` reads the list `category`.
 */
const SUGGESTED_FIELDS = {
  'generalDetails.title': { list: 'title', trackedAs: 'title' },
  'generalDetails.description': { list: 'description', trackedAs: 'description' },
  'generalDetails.brand': { list: 'brand', trackedAs: 'brand' },
  'generalDetails.categoryV2': { list: 'category', trackedAs: 'category' },
  'generalDetails.primaryColor': { list: 'primaryColor', trackedAs: 'primary_color' },
} as const

interface ShuffleProps {
  name: string
  suggestions: readonly unknown[]
  trackedAs: string
}

function ShuffleButton({ name, suggestions, trackedAs }: ShuffleProps) {
  // No position is stored: it is worked out from the field's value at each drawing. With A and B
  // suggested and B in the field, the place is 1 and (1 + 1) % 2 = 0 gives A.
  const next = nextSuggestion(suggestions, useFieldValue(name))
  const writeField = useWriteField()
  const { track } = useProductAnalytics()
  // This has to stay below the hooks, which must run in the same order at every drawing. It
  // applies, for one, when the sole suggestion already stands in the field.
  if (next === undefined) return null

  function shuffle() {
    // The form gets a copy, since the form library changes its records in place and would
    // otherwise change the stored suggestion.
    writeField(name, cloneDeep(next))
    track('AI Shuffle button clicked', { field_name: trackedAs })
  }
  return (
    <TileButton icon="arrow-shuffle" caption="Shuffle" testID="ai-suggestions-cycle-btn" onPress={shuffle} />
  )
}

/** A field's `accessory`: the marker in its row, and with it "Shuffle" in its editor. Only that changes a value. */
export function AISuggestionCycleBtn({ name, suffix }: { name: string; suffix?: boolean }) {
  const isEnabled = useIsFlagEnabled('AI_SUGGESTIONS_MOBILE')
  const field = lookUp(SUGGESTED_FIELDS, name)
  // A template's form has the same rows, and no suggestions.
  const suggestions = field && use(AISuggestionsStateContext)?.suggestions?.[field.list]
  if (!isEnabled || !suggestions?.length || !field) return null

  const marker = (
    <Icon
      name="sparkling"
      size={18}
      color={colors.blue}
      accessibilityLabel="Has AI suggestions"
      testID="ai-suggestion-icon"
    />
  )
  if (suffix) return marker
  return (
    <Container horizontal alignItems="center" justifyContent="flex-end" gap="x2" minHeight={48} marginB="x2">
      {marker}
      <ShuffleButton name={name} suggestions={suggestions} trackedAs={field.trackedAs} />
    </Container>
  )
}
