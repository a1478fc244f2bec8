/*
 * Delists or relists on the marketplaces once a sale has been stored. If the stock is gone,
 * everything is handed to delistEverywhere; otherwise the used-up listings are taken down and the
 * sold one may be listed again. Problems are gathered as texts along the way and announced
 * together at the end.
 */
import { usePopupActions } from '#/components/Popup/popupContexts'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { ItemAPI } from '#/item/ItemAPI'
import type { ListItemArgs } from '#/item/listing/list'
import { whileRunning } from '#/item/listing/runningActions'
import { useItemAPI } from '#/item/useItemAPI'
import { knownConnection } from '#/marketplaces/connections/knownConnection'
import { useNoticeExpiredConnection } from '#/marketplaces/connections/useNoticeExpiredConnection'
import type { Item } from '#/model/item/Item'
import type { MarkAsSoldValues } from '#/model/item/MarkAsSoldFormValues'
import { isOutOfStock } from '#/model/listing/stockAfterSale'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import {
  errorsPopup,
  failureMessages,
  getNotConnectedMessage,
  withMarketplaceName,
} from '#/screens/Item/actions/actionPopups'
import { listAnew } from '#/screens/Item/actions/listingActions'
import { useDelistEverywhere } from '#/screens/Item/actions/useDelistEverywhere'

/**
 * Gives both operations the same signature, so that attempt can pick one by its verb. The verb
 * also goes into the message about a missing connection.
 */
const OPERATIONS = { delist: (api: ItemAPI, args: ListItemArgs) => api.delist(args), relist: listAnew }

/**
 * Gives the function that brings the listings in line with a sale that is stored. It runs on after the form
 * has closed, announces its failures wherever the seller is by then, and never rejects.
 */
export function useAfterSale() {
  const api = useItemAPI()
  const delistEverywhere = useDelistEverywhere()
  const noticeExpiredConnection = useNoticeExpiredConnection()
  const { announce } = usePopupActions()

  /** Gives what went wrong. */
  async function attempt(
    verb: keyof typeof OPERATIONS,
    item: Item,
    marketplaceID: string,
  ): Promise<string[]> {
    const named = (problem: string) => withMarketplaceName(marketplaceID, problem)
    const marketplace = await knownConnection(marketplaceID)
    // Without a connection the marketplace is not called at all, and the reason is returned like
    // any other problem.
    if (marketplace?.status !== 'connected')
      return [getNotConnectedMessage(marketplaceNames(marketplaceID), verb)]
    try {
      // The await has to stay inside the try, or a rejected operation would bypass the catch. Even
      // a call that succeeds may return messages, and these are reported too.
      const messages = await OPERATIONS[verb](api, { item, marketplaceID, marketplace })
      noticeExpiredConnection(marketplaceID, messages ?? [], marketplace.user)
      return messages?.map(({ message }) => named(message)) ?? []
    } catch (failure) {
      // Turned into texts instead of thrown on, so that one failed operation does not hide the
      // results of the others in Promise.all.
      return failureMessages(failure).map(named)
    }
  }

  async function withUnitsLeft(item: Item, sale: MarkAsSoldValues) {
    // Expects the item as it is after the sale. The quantity is compared as text: a listing at '0'
    // is taken down and one at '2' stays. With manageMQCheck off the list is empty.
    const usedUp = MARKETPLACES.filter((id) => {
      const { status, overrides } = item.listings[id]
      return sale.manageMQCheck && status.listed && overrides.quantity === '0'
    })
    // Registers the marketplace as busy for this item while the attempt runs.
    const run = (verb: keyof typeof OPERATIONS, id: string) =>
      whileRunning(item.itemID, [id], () => attempt(verb, item, id))
    // The attempts start at once and run side by side, the relisting included.
    const attempts = usedUp.map((id) => run('delist', id))
    if (sale.shouldRelistCheck) attempts.push(run('relist', sale.marketplaceID))
    return { problems: (await Promise.all(attempts)).flat() }
  }

  return async function afterSale(item: Item, sale: MarkAsSoldValues): Promise<void> {
    // An attempt that is under way takes its own listing down when it finds the stock gone.
    const { problems } = await (isOutOfStock(item)
      ? delistEverywhere(item, { feature: 'mark_as_sold' })
      : withUnitsLeft(item, sale))
    // Nothing is announced when all went well.
    if (problems.length > 0) announce(errorsPopup('general', problems), item.generalDetails.title)
  }
}
