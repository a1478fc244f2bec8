/*
 * Saves the typed text as a new label and then puts the label's id among the item's labels in the
 * form. The button shows only when the labels are loaded and none has that name. The parent learns
 * of the saving through `onBusy` and of its success through `onAdded`, which is where the typed
 * text can be emptied.
 */
import { useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Alert } from '#/components/messages/Alert'
import { colors } from '#/components/theme'
import { asArray } from '#/forms/fields/dropdown/storedChoice'
import { useWriteField } from '#/forms/values/writeField'
import { MAX_LABELS_ALLOWED_PER_ITEM } from '#/item/labels/labelLimits'
import { labelNamed } from '#/item/labels/labelLists'
import { useLabelsState, useLoadedLabels } from '#/item/labels/labelsContexts'
import { useLabelsAPI } from '#/item/labels/useLabelsAPI'

interface Props {
  /** The path of the item's labels. */
  name: string
  typed: string
  onBusy: (isBusy: boolean) => void
  onAdded: () => void
}

/** Offers the typed text as a new label of the seller's, which the item then carries if it has room. */
export function AddThisLabel({ name, typed, onBusy, onAdded }: Props) {
  const { getValues } = useFormContext()
  const write = useWriteField()
  const { saveLabel } = useLabelsAPI()
  const { isLabelsLimitReached, error } = useLabelsState()
  const labels = useLoadedLabels()
  // The text whose saving failed. The error shows only while the same text is typed, so editing it
  // hides the message.
  const [failedText, setFailedText] = useState<string>()

  async function handleAddLabel() {
    setFailedText(undefined)
    onBusy(true)
    const saved = await saveLabel({ id: '', name: typed, color: colors.purple })
    onBusy(false)
    if (!saved) return setFailedText(typed)

    // Read after the wait, not before: the item's labels may have changed during the saving, and
    // an older list would overwrite that.
    const chosen = asArray(getValues(name))
    if (chosen.length < MAX_LABELS_ALLOWED_PER_ITEM && !chosen.includes(saved.id)) {
      write(name, [...chosen, saved.id])
    }
    // Also called when the item is full: the label then exists but is not put on the item.
    onAdded()
  }

  if (!labels || !typed.trim() || labelNamed(labels, typed)) return null
  return (
    <Container gap="x2" paddingB="x4">
      {failedText === typed && error && <Alert error text={error.message} />}
      <Btn primary text="+ Add This Label" disabled={isLabelsLimitReached} onPress={handleAddLabel} />
    </Container>
  )
}
