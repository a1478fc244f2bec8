import { useState } from 'react'
import { useFormState } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { handleException } from '#/core/errors/handleException'
import { useIsUploading } from '#/forms/media/store/mediaContexts'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useSaveItem } from './useSaveItem'

/** `activeFormID` is the marketplace whose form it stands under. `SaveFailure` shows when it fails. */
export function SaveButton({ activeFormID }: { activeFormID?: string }) {
  const { isCreating, isReady } = useItemSelectors()
  const { isDirty, isSubmitting } = useFormState()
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
      disabled={!isReady() || !isDirty || isSubmitting || isSaving || isUploading}
      onPress={save}
    />
  )
}
