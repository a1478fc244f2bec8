import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { assertListingFound } from '#/marketplaces/requests/assertUrlError'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { isEmptyOrRecord } from '#/marketplaces/requests/readAnswer'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import type { VintedExtras } from './getUser'
import { explainChangeRefusal } from './handleRequestErrors'
import { VintedSessionExpiredError } from './VintedSessionExpiredError'
import { vintedWriter } from './vintedWriter'

export async function delist(args: DelistArgs<VintedExtras>): Promise<void> {
  const listedID = requireListedID(args.item, 'vinted', errorMessagesDict.delist.notListed)
  const { send, urls, headers } = await vintedWriter(args)
  await changeListing(
    send,
    { method: 'POST', url: urls.getDelistUrl(encodeURIComponent(listedID)), headers },
    {
      result: (data) => isEmptyOrRecord(data) && !refusal({ status: 200, data }),
      refusal,
    },
  )
}

/** A 403 stands for another seller's listing, unless it is about the session . */
function refusal(answer: Refusal): Error | undefined {
  const explained = explainChangeRefusal(answer)
  if (!(explained instanceof VintedSessionExpiredError)) assertListingFound(answer)
  return explained
}
