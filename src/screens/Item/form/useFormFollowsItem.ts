import { isEqual } from 'es-toolkit'
import { useLayoutEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { useStore } from 'zustand'
import { Logger } from '#/core/context/Logger'
import { createFormStore } from '#/forms/values/createFormStore'
import { useItemSelectors } from '#/item/store/itemContexts'
import { rebase } from './edits'

/** Which item the form holds: its identifier, "new", or none. */
const useHeldItem = createFormStore<{ key?: string }>({})

function useOpenItemKey() {
  const item = useItemSelectors().item()
  return item && (item.itemID || 'new')
}

/** Whether the form holds the open item. That is so a moment after the item store does. */
export function useIsFormReady(): boolean {
  const heldKey = useStore(useHeldItem(), ({ key }) => key)
  const openKey = useOpenItemKey()
  return openKey !== undefined && openKey === heldKey
}

/**
 * Brings each stored version of the item into the form. The form's default values are the version that
 * its edits were made on, so whatever differs from them is an edit, and stays.
 */
export function useFormFollowsItem(): void {
  const { control, getValues, reset, resetDefaultValues, setValues } = useFormContext()
  const held = useHeldItem()
  const key = useOpenItemKey()
  const stored = useItemSelectors().formData()

  useLayoutEffect(() => {
    const resetAll = key !== held.getState().key
    if (!resetAll && (!key || isEqual(stored, control._defaultValues))) return
    Logger().extend('ItemEffects').debug('Resetting item values', { itemID: stored.itemID, resetAll })

    if (resetAll) {
      reset(stored)
      held.setState({ key })
    } else {
      // Not `reset`, which would end a submission that is under way and drop the errors.
      setValues(rebase(control._defaultValues, getValues(), stored))
      resetDefaultValues(stored)
    }
  }, [key, stored, held, control, getValues, reset, resetDefaultValues, setValues])
}
