/*
 * Keeps the fees up to date while the seller types. Price, floor price, brand and category form a
 * query, which is asked once it has stood still for a moment; the reply is turned from cents into
 * dollars and lands in the item-meta store, where other components read it.
 */
import { useMemo } from 'react'
import { useFormContext } from 'react-hook-form'
import { useDebounce } from '#/core/hooks/useDebounce'
import { toNumber } from '#/core/numbers/toNumber'
import { asText } from '#/core/text/asText'
import { useFieldValue } from '#/forms/values/useFieldValue'
import type { MercariCaller } from '#/marketplaces/adapters/mercari/api/MercariCaller'
import { getSmartSalesFeeService } from '#/marketplaces/adapters/mercari/getSmartSalesFeeService'
import type { Item } from '#/model/item/Item'
import type { FeeQuery, MercariFees } from '../itemMeta/itemMetaState'
import { useAskWhenNeeded } from '../itemMeta/useInquiry'
import { mercariFormNames as names } from '../mercariFormNames'

const SETTLE_MS = 250

/**
 * 199 cents become 1.99, and a fee line of 130 becomes -1.3, since lines come off the price. A
 * reply without smart fees gives an empty list.
 */
async function getFees(caller: MercariCaller, item: Item): Promise<MercariFees> {
  const { salesFee, smartSalesFee } = await getSmartSalesFeeService(caller, item)
  return {
    calculatedFee: salesFee / 100,
    fees: (smartSalesFee?.fees ?? []).map(({ message, calculatedFee, extraMessage }) => ({
      label: message,
      value: -calculatedFee / 100,
      tooltipMessage: extraMessage ?? undefined,
    })),
  }
}

/** Amounts are compared as numbers: "10.00" asks nothing that "10" has not. */
function useFeeQuery(): FeeQuery {
  const price = toNumber(useFieldValue(names.overrides.price), 0)
  const floorPrice = toNumber(useFieldValue(names.floorPrice), 0)
  const brand = asText(useFieldValue(names.overrides.brand))
  const categoryId = asText(useFieldValue(names.overrides.categoryId))
  // The object stays the same while its four values do, so a render for another reason does not
  // look like a new query to the debounce.
  return useMemo(() => ({ price, floorPrice, brand, categoryId }), [price, floorPrice, brand, categoryId])
}

/** Keeps Mercari's fees for the listing in the item-meta store. It names none without a price. */
export function FeesEffects() {
  const { getValues } = useFormContext<Item>()
  const query = useDebounce(useFeeQuery(), SETTLE_MS)
  // The request sends the whole item as it is at that moment, but only the four values in the
  // query cause a new one. A price of 0, which an empty field also gives, asks nothing.
  useAskWhenNeeded('mercariFees', query, query.price ? (caller) => getFees(caller, getValues()) : undefined)
  return null
}
