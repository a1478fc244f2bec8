/*
 * Lets a seller name and colour a label, previews it and saves it as new or changed. The route's
 * label seeds the form from `useLabelForm`, whose current values feed the character count, the
 * swatches and the preview. A valid submit goes through `saveLabel`, and `outcome` records the
 * answer: a failure leaves the form open for another try, while a success shows a confirmation
 * before the label manager returns.
 */
import { useState } from 'react'
import { useController, useWatch } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { FormInput } from '#/components/inputs/FormInput'
import { BottomBar } from '#/components/layout/BottomBar'
import { MoveUpOnKeyboardOpen } from '#/components/layout/MoveUpOnKeyboardOpen'
import { Page } from '#/components/layout/Page'
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { Alert } from '#/components/messages/Alert'
import { Label } from '#/components/messages/Label'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useDelayed } from '#/core/hooks/useDelayed'
import { LabelsLimitAlert } from '#/forms/fields/labels/LabelsLimitAlert'
import { MAX_CHARS_PER_LABEL } from '#/item/labels/labelLimits'
import { useLabelsState } from '#/item/labels/labelsContexts'
import { useLabelsAPI } from '#/item/labels/useLabelsAPI'
import { CharacterCount } from '../CharacterCount'
import { LabelColorSelector } from './LabelColorSelector'
import { useLabelForm } from './useLabelForm'

/**
 * How long “Saved” or “Updated” stays readable before the screen is left.
 */
const CONFIRMATION_MS = 800

function VisualResult({ text, color }: { text: string; color: string }) {
  if (!text) return null
  return (
    <Card gap="x2" alignItems="flex-start" testID="label-form-visual-result">
      <Txt bold>Result</Txt>
      <Label label={{ name: text, color }} />
    </Card>
  )
}

export function LabelFormScreen({ route }: ScreenProps<'LabelForm'>) {
  // With an id the form edits; without one it creates, even if a name is given.
  const given = route.params?.label
  const { navigate, goBack } = useAppNavigation()
  const { labels, error, isLabelsLimitReached } = useLabelsState()
  const { saveLabel } = useLabelsAPI()
  const { control, handleSubmit, formState } = useLabelForm(Object.values(labels), given)
  const { errors, isSubmitting } = formState
  const name = useWatch({ control, name: 'name' })
  const { field: color } = useController({ control, name: 'color' })
  const [outcome, setOutcome] = useState<'saved' | 'failed'>()
  // Submitting ends as soon as `saveLabel` has answered, so the saved outcome has to keep the
  // button disabled until the screen is left. It also keeps the limit alert away when this very
  // save took the last place.
  const isBusy = isSubmitting || outcome === 'saved'
  // The last free place can be taken on another device while this form is open.
  const hasNoRoom = !given?.id && isLabelsLimitReached && !isBusy
  // The schema accepts an empty name, so blank ones are stopped here: three spaces trim to nothing
  // and leave Save disabled.
  const canSave = name.trim() !== '' && !errors.name && !isBusy && !hasNoRoom

  const save = handleSubmit(async (values) => {
    // Clears an earlier failure, whose notice would otherwise stay and keep the spinner hidden
    // during the new try.
    setOutcome(undefined)
    // The spread order matters: `id` stays empty unless the given label brings one, and the form's
    // values replace the given ones. `{ name: 'Vint' }` saved as “Vintage” becomes a label with an
    // empty id, the name “Vintage” and the chosen colour.
    setOutcome((await saveLabel({ id: '', ...given, ...values })) ? 'saved' : 'failed')
  })

  // `resetSearch` drops the search that may have led here, since it could hide the saved label.
  useDelayed(outcome === 'saved', CONFIRMATION_MS, () => navigate('LabelManager', { resetSearch: true }))

  return (
    <MoveUpOnKeyboardOpen>
      <Page gap="x3" testID="new-label-screen">
        {hasNoRoom && <LabelsLimitAlert />}
        {errors.name && <Alert error title={name.trim()} text={errors.name.message} />}
        <Card gap="x6">
          <Container gap="x2">
            <FormInput
              autoFocus
              control={control}
              name="name"
              label="Label Name"
              maxLength={MAX_CHARS_PER_LABEL}
              error={undefined}
              invalid={Boolean(errors.name)}
            />
            <CharacterCount count={name.length} maxCount={MAX_CHARS_PER_LABEL} />
          </Container>
          <LabelColorSelector value={color.value} error={errors.color?.message} onChange={color.onChange} />
        </Card>
        <VisualResult text={name.trim()} color={color.value} />
      </Page>
      <BottomBar notice={outcome === 'failed' && error && <Alert error text={error.message} />}>
        <Btn outlinePrimary fill text="Cancel" onPress={goBack} />
        <Btn primary fill text="Save" testID="label-form-save-button" disabled={!canSave} onPress={save} />
      </BottomBar>
      {isSubmitting && !outcome && <LoadingSpinner text={given?.id ? 'Updating' : 'Saving'} />}
      {outcome === 'saved' && <LoadingSaved text={given?.id ? 'Updated' : 'Saved'} />}
    </MoveUpOnKeyboardOpen>
  )
}
