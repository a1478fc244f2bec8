/*
 * Builds a template from the item as it stands in the form, unsaved edits included, and hands it
 * to the template form through navigation. Nothing is saved here.
 */
import { mapValues, pick, toMerged } from 'es-toolkit'
import { useFormContext } from 'react-hook-form'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import type { ItemActions } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { defaultValuesOf } from '#/forms/values/formInternals'
import { chosenInitialValues } from '#/item/operations/chosenInitialValues'
import { applyItemMutations } from '#/item/operations/save'
import { useItemSelectors } from '#/item/store/itemContexts'
import { resetTralixItem } from '#/item/templates/resetTralixItem'
import { editsOf } from '../form/edits'

export function useCreateTemplateAction(): Pick<ItemActions, 'createTemplate'> {
  const { control, getValues } = useFormContext()
  const { item } = useItemSelectors()
  const { navigate } = useAppNavigation()
  const { removeView } = usePopupActions()

  function createTemplate() {
    removeView()
    // Only `initialByChoice` is taken from the stored listings; the rest comes from the form.
    const stored = mapValues(item()?.listings ?? {}, (listing) => pick(listing, ['initialByChoice']))
    const unsaved = chosenInitialValues(editsOf(defaultValuesOf(control), getValues()))
    // The later argument of `toMerged` wins, so the form's values override the stored ones. The
    // choices found among the unsaved edits are applied last.
    const withChoices = applyItemMutations(toMerged({ listings: stored }, getValues()), unsaved)
    navigate('TemplateFormRouter', { item: resetTralixItem(withChoices) })
  }

  // With the flag off the key is absent altogether.
  return useIsFlagEnabled('ITEM_TEMPLATES_MOBILE') ? { createTemplate } : {}
}
