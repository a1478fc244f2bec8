import { TralixError } from '#/core/errors/TralixError'
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { changeListing } from '#/marketplaces/requests/changeListing'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import type { Item } from '#/model/item/Item'
import { explainLoggedOut } from './checkAnswer'
import { getDraft, openDraft, storeDraftId } from './drafts'
import type { VestiaireExtras } from './getUser'
import { MobileVCClient, type VCClient } from './MobileVCClient'
import { readOutcome, readRemovalRefusal } from './wire/answers'

/** Removes the product, and gives the item a fresh draft for its next listing. */
export async function delist(context: MarketplaceHandlerContext, args: DelistArgs<VestiaireExtras>) {
  const { item, extras } = args
  const client = await MobileVCClient(sessionRequest(args), extras.authToken)
  const productId = requireListedID(item, 'vestiaire')

  await changeListing(
    client.sendRequest,
    client.v1('removeProduct', { id_product: productId, comment: '' }),
    {
      result: (body) => readOutcome(body) !== undefined && !readRemovalRefusal(body),
      refusal: explainRefusal,
    },
  )

  // The product is gone, so nothing fails from here on. Listing opens a draft where there is none.
  const warn = (error: unknown) =>
    context.logger.extend('vestiaire:delist').warn('No fresh draft', { itemID: item.itemID }, error)
  await ensureOpenDraft(context, client, item).catch((error: unknown) => {
    warn(error)
    return storeDraftId(context, item, '').catch(warn)
  })
}

/** The seller may have confirmed another category while the item was listed, and has a draft from that. */
async function ensureOpenDraft(context: MarketplaceHandlerContext, client: VCClient, item: Item) {
  const { draftId } = item.listings.vestiaire.marketplaceSpecifics
  const isOpen = draftId && typeof (await getDraft(client, draftId)) === 'object'
  if (!isOpen) await openDraft(context, client, item)
}

function explainRefusal(answer: Refusal) {
  const reason = answer.status === 200 && readRemovalRefusal(answer.data)
  return explainLoggedOut(answer) ?? (reason ? new TralixError(reason) : undefined)
}
