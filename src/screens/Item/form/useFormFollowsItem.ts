import { isEqual } from 'es-toolkit'
import { useLayoutEffect } from 'react'
import { type FieldValues, useFormContext } from 'react-hook-form'
import { useStore } from 'zustand'
import { Logger } from '#/core/context/Logger'
import { createFormStore } from '#/forms/values/createFormStore'
import { defaultValuesOf } from '#/forms/values/formInternals'
import { useItemSelectors } from '#/item/store/itemContexts'
import { rebase, withFilledGaps } from './edits'

interface HeldItem {
  /** Which item the form holds: its identifier, "new", or none. */
  key?: string
  /** What is stored of it, as far as the form knows. */
  version: FieldValues
}

export const useHeldItem = createFormStore<HeldItem>({ version: {} })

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
 * Brings each stored version of the item into the form. The form's default values are the version with the
 * gaps that the app has filled. Whatever differs from them is an edit, and stays; a filled gap gives way.
 */
export function useFormFollowsItem(): void {
  const { control, getValues, reset, resetDefaultValues, setValues } = useFormContext()
  const held = useHeldItem()
  const key = useOpenItemKey()
  const stored = useItemSelectors().formData()

  useLayoutEffect(() => {
    const { key: heldKey, version } = held.getState()
    const resetAll = key !== heldKey
    if (!resetAll && (!key || isEqual(stored, version))) return
    Logger().extend('ItemEffects').debug('Resetting item values', { itemID: stored.itemID, resetAll })

    if (resetAll) {
      reset(stored)
    } else {
      // Not `reset`, which would end a submission that is under way and drop the errors.
      const defaults = withFilledGaps(stored, { version, defaults: defaultValuesOf(control) })
      setValues(rebase(defaultValuesOf(control), getValues(), defaults))
      resetDefaultValues(defaults)
    }
    held.setState({ key, version: stored })
  }, [key, stored, held, control, getValues, reset, resetDefaultValues, setValues])
}
