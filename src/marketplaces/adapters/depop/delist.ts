import { TralixError } from '#/core/errors/TralixError'
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { assertUrlError } from '#/marketplaces/requests/assertUrlError'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { commonFailure, type Refusal } from '#/marketplaces/requests/refusals'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { isRecord } from '#/model/storedValues'
import { depopApi, getAuthToken } from './depopApi'
import type { DepopExtras } from './getUser'
import { readError } from './wire/requests'

export async function delist({ item, cookies }: DelistArgs<DepopExtras>): Promise<void> {
  await changeListing(
    depopApi(getAuthToken(cookies)),
    { method: 'DELETE', url: DEPOP.delistUrl, data: { productIds: [requireListedID(item, 'depop')] } },
    { result: saysDeleted, refusal: explainRefusal },
  )
}

/** An error is a record too. */
const saysDeleted = (body: unknown) =>
  body === '' || (isRecord(body) && !body.error && !(readError(body).code >= 400))

function explainRefusal(response: Refusal): TralixError | undefined {
  // A challenge page has the status of a product that is not the seller's.
  const common = commonFailure('depop', { response })
  if (common) return common
  assertUrlError({ response })
  const { message } = readError(response.data)
  return message ? new TralixError(message, {}, { status: response.status }) : undefined
}
