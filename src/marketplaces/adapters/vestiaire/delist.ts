import { TralixError } from '#/core/errors/TralixError'
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { changeListing } from '#/marketplaces/requests/changeListing'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import { endsSession, loggedOut } from './checkAnswer'
import { openDraft, storeDraftId } from './drafts'
import type { VestiaireExtras } from './fetchAccount'
import { MobileVCClient } from './MobileVCClient'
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
  await openDraft(context, client, item).catch((error: unknown) => {
    warn(error)
    return storeDraftId(context, item, '').catch(warn)
  })
}

function explainRefusal(answer: Refusal) {
  if (endsSession(answer)) return loggedOut()
  const reason = answer.status === 200 && readRemovalRefusal(answer.data)
  return reason ? new TralixError(reason) : undefined
}
