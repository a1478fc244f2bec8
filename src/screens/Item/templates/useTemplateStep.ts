/*
 * Two effects share the work: one hands the template's identifier to the templates store, the
 * other fills the form once the store has a template to apply and the form is ready.
 */
import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { useItemSelectors } from '#/item/store/itemContexts'
import { fillFromTemplate, withoutChoices } from '#/item/templates/fillFromTemplate'
import { useTemplatesActions, useTemplatesSelectors } from '#/item/templates/templatesContexts'
import { useIsFormReady } from '../form/useFormFollowsItem'

/**
 * Starts a new item's form afresh from a template, once: after that the values are the seller's edits.
 * Tells whether that is still to happen.
 */
export function useTemplateStep(templateID: string | undefined): boolean {
  const { reset, resetDefaultValues } = useFormContext()
  const blank = useItemSelectors().formData()
  const isFormReady = useIsFormReady()
  const { applyTemplate, templateApplied } = useTemplatesActions()
  const { isApplying, appliedTemplates } = useTemplatesSelectors()
  const pending = isApplying() ? appliedTemplates() : undefined

  useEffect(() => {
    if (!templateID) return
    applyTemplate(templateID)
    // Leaving, or changing to another template, withdraws the earlier one.
    return () => applyTemplate(undefined)
  }, [templateID, applyTemplate])

  useEffect(() => {
    // An item that already has an identifier is never overwritten.
    if (!pending || !isFormReady || blank.itemID) return
    // The defaults must be set before the reset, which keeps them: template values that differ
    // from them then count as edits.
    resetDefaultValues(withoutChoices(blank, pending.item))
    reset(fillFromTemplate(blank, pending.item), { keepDefaultValues: true })
    templateApplied()
  }, [pending, isFormReady, blank, reset, resetDefaultValues, templateApplied])

  return Boolean(pending)
}
