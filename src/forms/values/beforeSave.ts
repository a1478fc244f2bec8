import { cloneDeep, isEqual, noop, withTimeout } from 'es-toolkit'
import { useCallback, useEffect, useEffectEvent } from 'react'
import { useFormContext } from 'react-hook-form'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { until } from '#/core/store/until'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { createFormStore } from './createFormStore'

/** A marketplace's copy that may still stand for an earlier general value, since its look-up has no answer. */
export interface LaggingCopy {
  marketplace: Marketplace
  /** As the seller knows the field. */
  field: string
  /** With this it can catch up on a later visit. */
  resume: { path: string; followed: unknown }
}

/** `toListOn` is the marketplace that is about to get the item as saved, if any. */
type Wait = (toListOn?: string) => Promise<LaggingCopy[]>

/** A catalogue that does not answer must not keep the seller's own edits from being saved. */
const LONGEST_WAIT_FOR_LOOK_UPS = 3000

export const waitForLookUps = (lookUps: () => Promise<unknown>) =>
  withTimeout(lookUps, LONGEST_WAIT_FOR_LOOK_UPS).catch(noop)

/**
 * The general values whose copies are looked up, as the seller knows them. A change must not be stored beside
 * copies that still stand for the old value.
 */
export const LOOKED_UP: Record<string, string> = {
  'generalDetails.brand': 'brand',
  'generalDetails.categoryV2': 'category',
  'generalDetails.size': 'size',
}

interface SaveState {
  waits: readonly Wait[]
  /** More waits are to come, with a part that is not drawn yet. */
  isIncomplete: boolean
  openEditors: number
  /** How many have been closed so far. */
  closedEditors: number
  /** Between the press on "Save" or "Create" and its end. */
  isButtonBusy: boolean
}

export const useSaveState = createFormStore<SaveState>({
  waits: [],
  isIncomplete: false,
  openEditors: 0,
  closedEditors: 0,
  isButtonBusy: false,
})

/** Makes every save of the enclosing form wait for values that are still on their way into it. */
export function useBeforeSave(wait: Wait): void {
  const store = useSaveState()
  const latest = useEffectEvent(wait)

  useEffect(() => {
    const entry: Wait = (toListOn) => latest(toListOn)
    store.setState(({ waits }) => ({ waits: [...waits, entry] }))
    return () => store.setState(({ waits }) => ({ waits: waits.filter((other) => other !== entry) }))
  }, [store])
}

/** Keeps every save from starting while the caller is drawn: it stands for a part that makes saves wait. */
export function usePartIsToCome(): void {
  const store = useSaveState()

  useEffect(() => {
    store.setState({ isIncomplete: true })
    return () => store.setState({ isIncomplete: false })
  }, [store])
}

/** Keeps a save that waits from going on while the caller is drawn: what is entered there is half done. */
export function useEditorHoldsSaves(): void {
  const store = useSaveState()

  useEffect(() => {
    store.setState(({ openEditors }) => ({ openEditors: openEditors + 1 }))
    return () =>
      store.setState(({ openEditors, closedEditors }) => ({
        openEditors: openEditors - 1,
        closedEditors: closedEditors + 1,
      }))
  }, [store])
}

/**
 * Gives a function that resolves once the waiting is over, to the copies whose values have not come. For what
 * can do without the edits it resolves to nothing if they may be half done or discarded by then.
 */
export function useWaitForValues() {
  const store = useSaveState()
  const { getValues } = useFormContext()
  return useCallback(
    async (toListOn?: string, needsEdits = true): Promise<LaggingCopy[] | undefined> => {
      const atStart = store.getState()
      const entered = () => {
        const { openEditors, closedEditors } = store.getState()
        return cloneDeep([openEditors, closedEditors, getValues(Object.keys(LOOKED_UP))])
      }
      const isLeft = () => !atStart.waits.some((wait) => store.getState().waits.includes(wait))
      const hasOpenedEditor = () => {
        const { openEditors, closedEditors } = store.getState()
        return openEditors + closedEditors > atStart.openEditors + atStart.closedEditors
      }
      if (atStart.isIncomplete) {
        await until(store, ({ isIncomplete }) => !isIncomplete)
        if (needsEdits && isLeft()) throw new TralixError(errorMessagesDict.item.leftBeforeSaved)
      }
      for (;;) {
        const { waits } = store.getState()
        const before = entered()
        const waiting = Promise.all(waits.map((wait) => wait(toListOn)))
        // Uploads fail when the item is left.
        await waiting.catch(noop)
        if (!needsEdits && (hasOpenedEditor() || isLeft())) return undefined
        const lagging = (await waiting).flat()
        // A save may start over an open editor, when the item is about to be left.
        await until(store, ({ openEditors }) => openEditors <= atStart.openEditors)

        // What she entered since may have been discarded.
        if (isLeft() && store.getState().closedEditors > atStart.closedEditors) {
          throw new TralixError(errorMessagesDict.item.leftBeforeSaved)
        }
        if (isEqual(entered(), before)) return lagging
      }
    },
    [store, getValues],
  )
}
