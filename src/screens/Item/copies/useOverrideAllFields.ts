import { debounce, noop, withTimeout } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useFormContext } from 'react-hook-form'
import { useOverrideStaticData } from '#/forms/overrides/useOverrideStaticData'
import { useVestiaireOverrides } from '#/forms/overrides/useVestiaireOverrides'
import { useBeforeSave } from '#/forms/values/beforeSave'
import { useWriteField } from '#/forms/values/writeField'
import { useItemSelectors } from '#/item/store/itemContexts'
import type { OverrideCopy } from '#/model/staticOverrides'
import { followGeneralValue } from './followGeneralValue'

/** Typing reaches the copies once it pauses. */
const SETTLE_TIME = 180
/** A catalogue that does not answer must not keep the seller's own edits from being saved. */
const LONGEST_WAIT_BEFORE_SAVE = 3000

/**
 * Keeps the marketplaces' copies in step with the general form, without drawing anything. Its host must be
 * mounted anew for each item, once the form holds it: it starts by filling the copies that are empty.
 */
export function useOverrideAllFields(): void {
  const { getValues, subscribe } = useFormContext()
  const write = useWriteField()
  const table = useOverrideStaticData()
  const { listingStatus } = useItemSelectors()
  const catchUpWithAll = useRef<() => Promise<unknown>>(async () => {})

  const writeCopy = useEffectEvent(({ marketplace, path }: OverrideCopy, value: unknown) => {
    // The "0" of a sold listing is not a gap to be filled.
    const isSoldQuantity = path.endsWith('.quantity') && listingStatus(marketplace) === 'sold'
    if (!isSoldQuantity) write(path, value)
  })

  useEffect(() => {
    let isOpen = true
    const rows = Object.entries(table).map(([generalPath, copies]) => {
      const followers = copies.map((copy) =>
        followGeneralValue(generalPath, copy, {
          read: getValues,
          write: (_, value) => isOpen && writeCopy(copy, value),
        }),
      )
      const catchUp = () => Promise.all(followers.map((follower) => follower()))
      const onChange = debounce(catchUp, SETTLE_TIME)
      const unsubscribe = subscribe({ name: generalPath, formState: { values: true }, callback: onChange })
      onChange()
      return { catchUp, stops: [unsubscribe, onChange.cancel] }
    })
    catchUpWithAll.current = () => Promise.all(rows.map(({ catchUp }) => catchUp()))

    return () => {
      isOpen = false
      for (const stop of rows.flatMap(({ stops }) => stops)) stop()
    }
  }, [table, getValues, subscribe])

  useBeforeSave(() => withTimeout(catchUpWithAll.current, LONGEST_WAIT_BEFORE_SAVE).catch(noop))
  useVestiaireOverrides()
}
