/*
 * Works out which step of the draft process the item is in, and supplies the actions that move it
 * on. The stored draft id leads to a look-up of the draft; its result, the session, the listing
 * and a local editing flag together give one status. `confirm` has `useDraftOpening` keep or
 * replace the draft, after which the id or a retried look-up brings the status to 'loaded'.
 * `useSubject` guards the category and brand, putting back choices that were never confirmed.
 */
import { cloneDeep, isEqual } from 'es-toolkit'
import { useEffect, useEffectEvent, useState } from 'react'
import { get, useFormContext } from 'react-hook-form'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { useLookup } from '#/core/hooks/useLookup'
import { asText } from '#/core/text/asText'
import { vcBrandName, vcCategoryName } from '#/forms/overrides/vestiaireCopies'
import { useBeforeSave } from '#/forms/values/beforeSave'
import { defaultValuesOf } from '#/forms/values/formInternals'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useObjection } from '#/forms/values/useObjection'
import { useWriteField } from '#/forms/values/writeField'
import { useItemSelectors } from '#/item/store/itemContexts'
import { type DraftSubject, draftIdPath } from '#/marketplaces/adapters/vestiaire/drafts'
import { findOpenDraft } from '#/marketplaces/adapters/vestiaire/formLookUps'
import { useLiveSession } from '#/marketplaces/connections/useMarketplaceSession'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { isTralixCategory } from '#/model/taxonomy/category'
import type { MarketplaceFormProps } from '../MarketplaceFormProps'
import { useDraftOpening } from './useDraftOpening'

const TEXTS = errorMessagesDict.vestiaire

type Status = 'not-connected' | 'loading' | 'creating' | 'editing' | 'error' | 'loaded'

export type DraftStep = ReturnType<typeof useDraftStep>

/**
 * Throws when no open draft is found, so that the look-up ends in a failure. An empty answer
 * without an error would make the status 'creating' instead of 'error'.
 */
async function requireDraft(session: SessionArgs, draftId: string) {
  const draft = await findOpenDraft(session, draftId)
  if (!draft) throw new TralixError(TEXTS.draftNotFound)
  return draft
}

/**
 * Where the seller stands with the draft that Vestiaire needs for a category and a brand.
 * The item alone says which draft it has. All else follows from that, and only `confirm` writes it.
 */
export function useDraftStep(save: MarketplaceFormProps['save']) {
  const session = useLiveSession('vestiaire')
  const draftId = asText(useFieldValue(draftIdPath))
  const isListed = Boolean(useItemSelectors().listing('vestiaire')?.listedID)
  const { isOpening, open } = useDraftOpening(save)
  const [isEditing, setEditing] = useState(false)
  const [failure, setFailure] = useState<{ draftId: string; message: string }>()
  // A listed item's draft has become its product.
  const read = useLookup(
    session && draftId && !isListed ? () => requireDraft(session, draftId) : undefined,
    draftId,
  )
  // A failure counts only for the draft id under which `confirm` was called. If it arose with
  // draft "12" and the item now names "13", it is ignored and the look-up's own failure applies.
  const error = failure?.draftId === draftId ? failure.message : read.failure

  // The order matters. Opening comes before editing, so that a confirmed edit shows as 'loading';
  // editing comes before the look-up's result, which would otherwise report 'loaded' for the draft
  // still in place.
  function currentStatus(): Status {
    if (!session) return 'not-connected'
    if (isOpening) return 'loading'
    if (isEditing) return 'editing'
    if (read.isLoading) return 'loading'
    if (isListed || read.answer) return 'loaded'
    return error ? 'error' : 'creating'
  }
  const status = currentStatus()

  const subject = useSubject({ isFixed: Boolean(draftId) || isListed })
  useObjection(draftIdPath, isOpening || isEditing ? TEXTS.draftNotCreated : undefined)

  async function confirm() {
    const chosen = subject.chosen()
    if (!session || !chosen) return
    setFailure(undefined)
    try {
      // An open draft may stay if the seller did not press Edit and the choice equals the saved
      // one, as when Continue is pressed after a failed look-up.
      const outcome = await open(session, chosen, { mayKeep: !isEditing && !subject.isChanged() })
      // A kept draft has the same id as before, so the look-up has no new key and must be told to
      // run again.
      if (outcome === 'kept') read.retry()
      // No outcome means that an earlier opening is still at work; the editing state then stays as
      // it is. It also stays after a failure, so that the seller can try again or cancel.
      if (outcome) setEditing(false)
    } catch (thrown) {
      setFailure({ draftId, message: handleException(thrown).message })
    }
  }

  function cancel() {
    subject.restore()
    setFailure(undefined)
    setEditing(false)
  }

  return {
    status,
    draftId,
    draft: read.answer,
    error: status === 'error' || status === 'editing' ? error : undefined,
    confirm,
    edit: () => setEditing(true),
    cancel,
  }
}

/** Category and brand. Beside a draft, others than its own are never saved: the listing would not show them. */
function useSubject({ isFixed }: { isFixed: boolean }) {
  const { control, getValues, setError } = useFormContext()
  const write = useWriteField()
  // The form's default values serve as the saved state against which changes are measured.
  const saved = (path: string): unknown => get(defaultValuesOf(control), path)
  const changed = () => [vcCategoryName, vcBrandName].filter((path) => !isEqual(getValues(path), saved(path)))

  function restore() {
    // Copies the saved value, so that later edits in the form cannot alter the defaults. A path
    // with nothing saved is written as an empty text.
    for (const path of changed()) write(path, cloneDeep(saved(path)) ?? '')
  }

  // Without a draft or listing the choice is still free and is kept. An item without an id is left
  // alone too, as its choice may not have been saved anywhere yet.
  function dropUnconfirmed() {
    if (isFixed && getValues('itemID')) restore()
  }
  useBeforeSave(async () => {
    dropUnconfirmed()
    return []
  })
  // The cleanup belongs to the first render, but the effect event gives it the latest `isFixed`,
  // including a draft opened since.
  const leave = useEffectEvent(dropUnconfirmed)
  useEffect(() => () => leave(), [])

  /** Nothing while one is missing, which its row then says. */
  function chosen(): DraftSubject | undefined {
    const categoryV2: unknown = cloneDeep(getValues(vcCategoryName))
    const brand = asText(getValues(vcBrandName))
    const demand = (path: string, label: string) =>
      setError(path, { type: 'required', message: `${label} is a required field` })

    if (!isTralixCategory(categoryV2)) demand(vcCategoryName, 'Category')
    // Both checks run before the result is formed, so a press with neither value marks both rows
    // at once.
    if (!brand) demand(vcBrandName, 'Brand')
    return isTralixCategory(categoryV2) && brand ? { categoryV2, brand } : undefined
  }

  return { chosen, isChanged: () => changed().length > 0, restore }
}
