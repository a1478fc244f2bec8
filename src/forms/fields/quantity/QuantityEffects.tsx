/*
 * Renders nothing and works through two effects on one form value. The first waits for a pause in
 * typing, then replaces a quantity that `correctQuantity` objects to. The second resets a sold
 * listing without waiting. `isSold` turns the first off, so the two do not compete.
 */
import { useEffect, useEffectEvent } from 'react'
import { useDebounce } from '#/core/hooks/useDebounce'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteTidied } from '#/forms/values/useWriteDerived'
import { useWriteField } from '#/forms/values/writeField'
import { useItemSelectors } from '#/item/store/itemContexts'
import { correctQuantity } from './correctQuantity'
import { type QuantityRules, useQuantityInfo } from './useQuantityInfo'

/** Time to empty the input and type another number. */
const CORRECTION_DELAY = 700

/** Mends a quantity that is out of range, and keeps that of a sold listing at 0. */
export function QuantityEffects({
  name,
  marketplaceID,
  allowMultiQuantity,
}: QuantityRules & { name: string }) {
  const write = useWriteField()
  const writeTidied = useWriteTidied()
  const info = useQuantityInfo({ marketplaceID, allowMultiQuantity })
  const isSold = useItemSelectors().listingStatus(marketplaceID) === 'sold'
  const value = useFieldValue(name)
  const settled = useDebounce(value, CORRECTION_DELAY)
  // False while the debounced value lags behind, so an input emptied for a moment is not filled
  // with 1 at once.
  const isAtRest = Object.is(value, settled)
  const isCorrecting = info.isMultiQuantityItemsFlagged && !isSold

  // Reads the latest `info` without making it a dependency: a change of the stock alone starts no
  // correction.
  const correct = useEffectEvent((quantity: unknown) => {
    const corrected = correctQuantity(quantity, { ...info, allowMultiQuantity })
    if (corrected !== undefined) write(name, corrected)
  })

  useEffect(() => {
    if (isCorrecting && isAtRest) correct(settled)
  }, [isCorrecting, isAtRest, settled])

  useEffect(() => {
    // `Number('')` is 0, so an empty text is left as it is.
    if (isSold && Number(value) !== 0) writeTidied(name, '0')
  }, [isSold, name, value, writeTidied])

  return null
}
