/*
 * Sends requests about an item's sales through the injected apiClient: it reads a sale event,
 * updates a sale's record, or deletes one. Updates and deletions share one address, built from the
 * item's and the sale's identifiers. A deletion first has the stored item upgraded and then sends
 * its request. No function here catches errors, so a failed request rejects to the caller.
 */
import { getLocalUserId } from '#/core/session/localSession'
import type { MarkAsSoldValues } from '#/model/item/MarkAsSoldFormValues'
import type { SaleRecord, SaleSource } from '#/model/item/SaleRecord'
import { getItemPath } from '../document/getItemPath'
import { upgradeStoredItem } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'

type Dependencies = Pick<ItemDependencies, 'apiClient' | 'logger'>

interface SaleToDelete {
  itemId: string
  saleId: string
  saleRecordSource?: SaleSource
  marketplaceID: string
}

/**
 * Both identifiers are encoded, so a slash in one stays inside its own path segment: item "a/b"
 * with sale "1" gives /api/rest/v1/item/a%2Fb/sale/1.
 */
const salePath = (itemId: string, saleId: string) =>
  `/api/rest/v1/item/${encodeURIComponent(itemId)}/sale/${encodeURIComponent(saleId)}`

/** The back end's record of a sale that it detected. */
export async function getSaleEvent({ apiClient }: Dependencies, event_id: string) {
  const address = '/api/rest/v1/sale_detection/get_event'
  return (await apiClient.post<{ saleEvent?: { state?: string } }>(address, { event_id })).data
}

export async function putSaleRecord(
  dependencies: Dependencies,
  { itemId, sale, form }: { itemId: string; sale: SaleRecord & { id: string }; form: MarkAsSoldValues },
) {
  const logger = dependencies.logger.extend('putSaleRecord')
  // Boolean() turns an unset check into false; left undefined, it would drop out of the JSON body.
  const saleFormItem = {
    saleRecord: sale,
    itemFields: form,
    newListingsQuantity: form.newListingsQuantity,
    isManageMQ: Boolean(form.manageMQCheck),
    shouldRelist: Boolean(form.shouldRelistCheck),
    isEditingSale: true,
  }
  const body = { itemId, saleFormItem }
  logger.info('Update sale details', { itemId, saleId: sale.id })
  logger.debug('Update sale details request body', body)
  const { status, data } = await dependencies.apiClient.put<unknown>(salePath(itemId, sale.id), body)
  logger.info('Updated sale details')
  logger.debug('Update sale details response', { status, data })
}

async function deleteSaleRecord(dependencies: Dependencies, sale: SaleToDelete): Promise<unknown> {
  const { itemId, saleId } = sale
  const logger = dependencies.logger.extend('deleteSaleRecord')
  logger.info('Deleting Sale Record', { itemId, saleId })
  // The address carries the two identifiers; the whole sale, with its marketplace and source, goes
  // as the body, which axios takes for a delete under data.
  const { data } = await dependencies.apiClient.delete<unknown>(salePath(itemId, saleId), { data: sale })
  logger.info('Deleted Sale Record', { itemId, saleId })
  return data
}

/** The back end takes the sale out of the item. */
export async function deleteItemSaleRecord(
  dependencies: ItemDependencies,
  sale: SaleToDelete,
): Promise<unknown> {
  // The sales of an old item move when it is upgraded, and the caller saw them where they will be.
  await upgradeStoredItem(dependencies, getItemPath({ userID: getLocalUserId(), itemID: sale.itemId }))
  return deleteSaleRecord(dependencies, sale)
}
