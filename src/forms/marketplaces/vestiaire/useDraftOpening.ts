import { noop } from 'es-toolkit'
import { useEffect, useRef } from 'react'
import { useFormContext } from 'react-hook-form'
import { useStore } from 'zustand'
import { Logger } from '#/core/context/Logger'
import { vcBrandName, vcCategoryName } from '#/forms/overrides/vestiaireCopies'
import { createFormStore } from '#/forms/values/createFormStore'
import { useWriteField } from '#/forms/values/writeField'
import { getItemPath } from '#/item/document/getItemPath'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useItemAPI } from '#/item/useItemAPI'
import {
  createDraft,
  type DraftSubject,
  deleteDraft,
  draftIdPath,
  getDraft,
} from '#/marketplaces/adapters/vestiaire/drafts'
import { clientFor } from '#/marketplaces/adapters/vestiaire/MobileVCClient'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceFormProps } from '../MarketplaceFormProps'

/** The item for which a draft is being opened. The seller may leave the form meanwhile, and come back. */
const useOpening = createFormStore<{ itemKey?: string }>({})

function useIsShown() {
  const isShown = useRef(false)
  useEffect(() => {
    isShown.current = true
    return () => {
      isShown.current = false
    }
  }, [])
  return isShown
}

/** Gives the item a draft in place of the one that it has. */
export function useDraftOpening(save: MarketplaceFormProps['save']) {
  const { getValues } = useFormContext()
  const write = useWriteField()
  const itemAPI = useItemAPI()
  const { itemID = '', userID = '' } = useItemSelectors().item() ?? {}
  const itemKey = itemID || 'new'
  const opening = useOpening()
  const isShown = useIsShown()

  async function store(draftId: string, subject: DraftSubject) {
    // Straight into the item, so that it arrives wherever the seller has gone since.
    if (itemID) {
      const vestiaire = { overrides: subject, marketplaceSpecifics: { draftId } }
      await itemAPI.itemUpdate({
        path: getItemPath({ itemID, userID }),
        mutations: { listings: { vestiaire } },
      })
    }
    if (!isShown.current) return
    if (!itemID) write(draftIdPath, draftId)
    write(vcCategoryName, subject.categoryV2)
    write(vcBrandName, subject.brand)
    // The editor shows a failed save itself.
    await save({ activeFormID: 'vestiaire' }).catch(noop)
  }

  async function replace(session: SessionArgs, subject: DraftSubject, mayKeep: boolean) {
    const oldId: string | undefined = getValues(draftIdPath)
    const client = await clientFor(session)
    const isOldOpen = oldId && typeof (await getDraft(client, oldId)) === 'object'
    if (isOldOpen && mayKeep) return 'kept'

    // The old one goes last: after a failure on the way, the item still names a draft that exists.
    await store((await createDraft(client, subject)).id, subject)
    if (isOldOpen) {
      await deleteDraft(client, oldId).catch((error: unknown) =>
        Logger().extend('[VC API]').warn('Could not delete the old draft', { draftId: oldId }, error),
      )
    }
    return 'opened'
  }

  /** With `mayKeep`, a draft that is still open stays. Gives nothing while an earlier call is at work. */
  async function open(session: SessionArgs, subject: DraftSubject, { mayKeep }: { mayKeep: boolean }) {
    if (opening.getState().itemKey === itemKey) return undefined
    opening.setState({ itemKey })
    try {
      return await replace(session, subject, mayKeep)
    } finally {
      if (opening.getState().itemKey === itemKey) opening.setState({ itemKey: undefined })
    }
  }

  return { isOpening: useStore(opening, (state) => state.itemKey === itemKey), open }
}
