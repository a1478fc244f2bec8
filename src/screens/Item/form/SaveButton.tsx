/*
 * Runs the form's save and shows its progress. The button is enabled only with a ready item,
 * unsaved edits, and no action, upload or save under way. After a successful save `useSaveItem`
 * moves the form's default values to what was stored, so `isDirty` falls back and the button is
 * disabled again.
 */
import { useFormState } from 'react-hook-form'
import { useStore } from 'zustand'
import { Btn } from '#/components/BaseElements/Btn'
import { handleException } from '#/core/errors/handleException'
import { useIsUploading } from '#/forms/media/store/mediaContexts'
import { useSaveState } from '#/forms/values/beforeSave'
import { useIsAnyActionRunning } from '#/item/listing/runningActions'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useSaveItem } from './useSaveItem'

/** `activeFormID` is the marketplace whose form it stands under. `SaveFailure` shows when it fails. */
export function SaveButton({ activeFormID }: { activeFormID?: string }) {
  const { isCreating, isReady, item } = useItemSelectors()
  const isActionRunning = useIsAnyActionRunning(item()?.itemID)
  const { isDirty } = useFormState()
  const isUploading = useIsUploading()
  const saveItem = useSaveItem()
  const saveState = useSaveState()
  const isSaving = useStore(saveState, ({ isButtonBusy }) => isButtonBusy)
  const text = isCreating() ? 'Create' : 'Save'

  async function save() {
    // Set before the first wait, so the button is disabled while the save runs.
    saveState.setState({ isButtonBusy: true })
    // Caught here, so the line below also runs after a failure and the seller can try again.
    await saveItem({ activeFormID }).catch((error) => handleException(error))
    saveState.setState({ isButtonBusy: false })
  }

  return (
    <Btn
      outlinePrimary
      fill
      text={text}
      testID={`${text}-btn`}
      aria-busy={isSaving}
      disabled={!isReady() || !isDirty || isActionRunning || isSaving || isUploading}
      onPress={save}
    />
  )
}
