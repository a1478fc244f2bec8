import { sumBy } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import type { Item } from '#/model/item/Item'
import { listingMercariOverride } from '#/model/selectors/marketplaceListings'
import type { MercariCaller } from './api/MercariCaller'
import { runOperation } from './api/runOperation'
import { findBrandId } from './findBrandId'
import { smartSalesFeeQuery } from './wire/listing'
import { toCents, toSellInput, toShortSellInput } from './wire/sellInput'

/** Mercari's fees for the item's listing, line by line and as the sum `salesFee`, in cents. */
export async function getSmartSalesFeeService(caller: MercariCaller, item: Item) {
  const ask = async (input: object) =>
    (await runOperation(caller, smartSalesFeeQuery, input)) ?? unreadable('mercari', smartSalesFeeQuery.name)

  try {
    if (!toCents(listingMercariOverride(item).price)) throw new TralixError('The item has no price')
    const input = toSellInput(item, await findBrandId(caller, item))
    // A form that is half filled in may hold shipping values that Mercari refuses.
    const data = await ask(input).catch(() => ask(toShortSellInput(input)))
    return { ...data, salesFee: sumBy(data.smartSalesFee?.fees ?? [], (fee) => fee.calculatedFee) }
  } catch (error) {
    throw TralixError.fromError(error, errorMessagesDict.mercari.smartFeeRequestError)
  }
}
