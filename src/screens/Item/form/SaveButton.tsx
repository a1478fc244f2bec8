import { useState } from 'react'
import { useFormState } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { useHasSettled } from '#/components/navigation/useHasSettled'
import { layoutStyles } from '#/components/theme'
import { handleException } from '#/core/errors/handleException'
import { useIsUploading } from '#/forms/media/store/mediaContexts'
import { useIsAnyActionRunning } from '#/item/listing/runningActions'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useSaveItem } from './useSaveItem'

/** `activeFormID` is the marketplace whose form it stands under. `SaveFailure` shows when it fails. */
export function SaveButton({ activeFormID }: { activeFormID?: string }) {
  const { isCreating, isReady, item } = useItemSelectors()
  const isActionRunning = useIsAnyActionRunning(item()?.itemID)
  const hasSettled = useHasSettled()
  const { isDirty } = useFormState()
  const isUploading = useIsUploading()
  const saveItem = useSaveItem()
  const [isSaving, setSaving] = useState(false)
  const text = isCreating() ? 'Create' : 'Save'

  async function save() {
    setSaving(true)
    await saveItem({ activeFormID }).catch((error) => handleException(error))
    setSaving(false)
  }

  return (
    <Btn
      outlinePrimary
      fill
      text={text}
      testID={`${text}-btn`}
      aria-busy={isSaving}
      disabled={!isReady() || !isDirty || isActionRunning || isSaving || isUploading}
      style={!hasSettled && layoutStyles.untouchable}
      onPress={save}
    />
  )
}
