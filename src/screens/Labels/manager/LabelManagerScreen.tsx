/*
 * Lists the seller's labels with a search, and leads to adding or deleting one. The search text
 * lives here and goes through `useLabelEntries`, whose result picks between the list, a loading or
 * failure view, and the wording of the add button. Pressing a row opens a popup through
 * `useLabelMenu`, whose `deletion` state comes back here as a spinner, a confirmation or an alert.
 */
import { useEffect, useState } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { SearchInput } from '#/components/inputs/SearchInput'
import { BottomBar } from '#/components/layout/BottomBar'
import { MoveUpOnKeyboardOpen } from '#/components/layout/MoveUpOnKeyboardOpen'
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { Alert } from '#/components/messages/Alert'
import { FailedState } from '#/components/messages/FailedState'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors, layoutStyles } from '#/components/theme'
import { LabelsLimitAlert } from '#/forms/fields/labels/LabelsLimitAlert'
import { NoLabelsAlert } from '#/forms/fields/labels/NoLabelsAlert'
import { MAX_CHARS_PER_LABEL } from '#/item/labels/labelLimits'
import { useLabelsActions, useLabelsState } from '#/item/labels/labelsContexts'
import { CharacterCount } from '../CharacterCount'
import { LabelsList } from './LabelsList'
import { useLabelEntries } from './useLabelEntries'
import { useLabelMenu } from './useLabelMenu'

/** With a `name`, the form starts with it. */
function AddLabelBtn({ name }: { name?: string }) {
  // The name travels as a label without an id, so the form creates rather than edits.
  const { navigate } = useAppNavigation()
  const { status, isLabelsLimitReached } = useLabelsState()
  return (
    <BottomBar>
      <Btn
        primary
        fill
        text={name ? '+ Add This Label' : '+ Add New Label'}
        testID="add-new-label-button"
        // Neither the limit nor a name's uniqueness can be checked against labels that are not known.
        disabled={isLabelsLimitReached || status !== 'loaded'}
        onPress={() => navigate('LabelForm', { label: name ? { name } : undefined })}
      />
    </BottomBar>
  )
}

/**
 * Takes the list's place until there are entries. That can last beyond the loading of the labels,
 * since the entries also wait for the item counts.
 */
function NoEntriesYet() {
  const { status, error } = useLabelsState()
  const { reload } = useLabelsActions()
  // `reload` is called without arguments, whatever the retry button may pass.
  if (status === 'error' && error) return <FailedState message={error.message} onRetry={() => reload()} />
  return (
    <Txt.Hint role="status" align="center" padding="x6">
      Loading...
    </Txt.Hint>
  )
}

export function LabelManagerScreen({ route: { params } }: ScreenProps<'LabelManager'>) {
  const { error } = useLabelsState()
  const [search, setSearch] = useState('')
  // Hides the add button while the field has focus, unless the search finds nothing.
  const [isSearchFocused, setSearchFocused] = useState(false)
  const { entries, areCountsMissing } = useLabelEntries(search)
  const { openMenu, deletion, dismissDeletion } = useLabelMenu()
  // Missing entries make this false, so a search typed during loading is not offered as a new
  // label. “Vint” with zero matches turns the button into “+ Add This Label” and hands “Vint” to
  // the form.
  const findsNothing = search !== '' && entries?.length === 0

  // Each return from a save brings new parameters.
  useEffect(() => {
    // The effect depends on the whole `params` object: `resetSearch` is true after each save, so
    // on its own it would not trigger a second reset.
    if (params?.resetSearch) setSearch('')
  }, [params])

  // The search field has the same length limit as the form's name field, so a search text that
  // becomes a name fits there.
  return (
    <MoveUpOnKeyboardOpen>
      <Container fill testID="label-manager-screen">
        <Container paddingH="x4" paddingB="x3" gap="x2" style={layoutStyles.column}>
          <NoLabelsAlert />
          <LabelsLimitAlert />
          {areCountsMissing && <Alert warning text="We couldn’t count the items of your labels." />}
          {deletion === 'failed' && (
            <Alert error title="The label was not deleted." text={error?.message} onClose={dismissDeletion} />
          )}
          <SearchInput
            selectTextOnFocus
            label="Label Name"
            placeholder="Search"
            testID="label-manager-input"
            maxLength={MAX_CHARS_PER_LABEL}
            value={search}
            onChangeText={setSearch}
            onFocus={() => setSearchFocused(true)}
            onBlur={() => setSearchFocused(false)}
          />
          <CharacterCount count={search.length} maxCount={MAX_CHARS_PER_LABEL} />
        </Container>
        <Container fill backgroundColor={colors.blackLightPlus3}>
          <Container fill style={layoutStyles.column}>
            {entries ? <LabelsList search={search} entries={entries} onPress={openMenu} /> : <NoEntriesYet />}
          </Container>
        </Container>
        {(findsNothing || !isSearchFocused) && <AddLabelBtn name={findsNothing ? search : undefined} />}
      </Container>
      {deletion === 'running' && <LoadingSpinner text="Deleting" />}
      {deletion === 'done' && <LoadingSaved text="Deleted" />}
    </MoveUpOnKeyboardOpen>
  )
}
