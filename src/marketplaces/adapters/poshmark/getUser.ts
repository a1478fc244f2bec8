import type { ConnectedAccount } from '#/marketplaces/handler/MarketplaceHandler'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { commonFailure, refusalOf } from '#/marketplaces/requests/refusals'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { PoshmarkUserNotLoggedInError } from './PoshmarkUserNotLoggedInError'
import { readCreatePage } from './wire/createPage'

export type PoshmarkExtras = { hasBoutiqueCertification?: boolean; csrf?: string }

/** The seller whose session the request function carries. */
export async function getUser(sendRequest: SendRequest): Promise<ConnectedAccount<Required<PoshmarkExtras>>> {
  const page = await sendRequest<string>({
    url: POSHMARK.createUrl,
    headers: { Origin: POSHMARK.baseUrl, accept: 'text/html' },
    responseType: 'text',
  }).catch((error: unknown) => {
    if (refusalOf(error)?.status === 401) throw new PoshmarkUserNotLoggedInError()
    throw commonFailure('poshmark', error) ?? error
  })

  const { hasSessionToken, user, ...extras } = readCreatePage(page) ?? unreadable('poshmark', 'create page')
  if (!hasSessionToken) throw new PoshmarkUserNotLoggedInError(user)
  return user.id ? { user, extras } : unreadable('poshmark', 'create page')
}
