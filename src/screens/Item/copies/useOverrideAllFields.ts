import { cloneDeep, debounce, isEqual } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef } from 'react'
import { get, useFormContext } from 'react-hook-form'
import { recallLaggingCopies } from '#/forms/overrides/laggingCopies'
import { useOpenedValues } from '#/forms/overrides/openedValues'
import { useOverrideStaticData } from '#/forms/overrides/useOverrideStaticData'
import { useVestiaireOverrides } from '#/forms/overrides/useVestiaireOverrides'
import { type LaggingCopy, LOOKED_UP, useBeforeSave, waitForLookUps } from '#/forms/values/beforeSave'
import { useWriteDerived, useWriteTidied } from '#/forms/values/useWriteDerived'
import { useItemSelectors } from '#/item/store/itemContexts'
import type { OverrideCopy } from '#/model/staticOverrides'
import { type CopiedValues, followGeneralValue } from './followGeneralValue'

/** Typing reaches the copies once it pauses. */
const SETTLE_TIME = 180

/**
 * Keeps the marketplaces' copies in step with the general form, without drawing anything. Its host must be
 * mounted anew for each item, once the form holds it: it starts by filling the copies that are empty.
 */
export function useOverrideAllFields(): void {
  const { getValues, subscribe } = useFormContext()
  const opened = useOpenedValues()
  const write = useWriteDerived()
  const writeTidied = useWriteTidied()
  const table = useOverrideStaticData()
  const { listingStatus } = useItemSelectors()
  const catchUpWithAll = useRef(async (): Promise<LaggingCopy[]> => [])

  const writeCopy = useEffectEvent(({ marketplace, path }: OverrideCopy, value: unknown, source: string) => {
    // The "0" of a sold listing is not a gap to be filled.
    const isSoldQuantity = path.endsWith('.quantity') && listingStatus(marketplace) === 'sold'
    if (isSoldQuantity) return
    // Following a value that was tidied or stored elsewhere is no edit. A look-up's answer may be
    // one: it can come after the seller has saved her change.
    if (LOOKED_UP[source]) write(path, value, source)
    else writeTidied(path, value, source)
  })

  useEffect(() => {
    const followedBefore = recallLaggingCopies(getValues('itemID'))
    const rows = Object.entries(table).map(([generalPath, copies]) => {
      const followers = copies.map((copy) => {
        const values: CopiedValues = {
          read: getValues,
          write: (_, value) => writeCopy(copy, value, generalPath),
        }
        const followed = followedBefore[copy.path] ?? get(opened.getState(), generalPath)
        return { ...copy, ...followGeneralValue(generalPath, copy, values, followed) }
      })
      const lagging = () =>
        followers.flatMap(({ marketplace, lag }) => {
          const [field, resume] = [LOOKED_UP[generalPath], lag()]
          return field && resume ? [{ marketplace, field, resume }] : []
        })
      const catchUp = () => Promise.all(followers.map((follower) => follower.catchUp()))
      const onChange = debounce(catchUp, SETTLE_TIME)
      const unsubscribe = subscribe({ name: generalPath, formState: { values: true }, callback: onChange })
      onChange()
      return { catchUp, lagging, stops: [unsubscribe, onChange.cancel, ...followers.map(({ stop }) => stop)] }
    })
    catchUpWithAll.current = async () => {
      // The form stays open while a save waits, so the seller may have entered more by then.
      for (let followed: unknown; !isEqual(followed, getValues('generalDetails')); ) {
        followed = cloneDeep(getValues('generalDetails'))
        await waitForLookUps(() => Promise.all(rows.map(({ catchUp }) => catchUp())))
      }
      return rows.flatMap(({ lagging }) => lagging())
    }

    return () => {
      for (const stop of rows.flatMap(({ stops }) => stops)) stop()
    }
  }, [table, getValues, subscribe, opened])

  useBeforeSave(() => catchUpWithAll.current())
  useVestiaireOverrides()
}
