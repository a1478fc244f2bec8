import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import type { ConnectedAccount, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { toOperationContext } from './FacebookOperationContext'
import { postQuery } from './facebookRequest'
import { dataOf } from './wire/answers'
import { toPayload } from './wire/queries'

export type FacebookExtras = {
  fbMarketplaceID: string
  currency: string
  countryCode: 'US'
  rawCategoriesAndSpecifics: null
}

const { userLoggedOut, unexpectedRequestResponse } = errorMessagesDict.errors

/** One attempt, and past the cache of this query's answers, which may hold another account's. */
export async function getUser(
  { logger }: MarketplaceHandlerContext,
  session: SessionArgs,
): Promise<ConnectedAccount<FacebookExtras>> {
  try {
    const payload = toPayload(toOperationContext(session, logger), 'getRootComponentCreate', {})
    const account = readAccount(await postQuery(session, payload, { 'sec-fetch-site': 'same-site' }))
    logger.debug('Facebook Response: ', { account, payload })

    if (!account.user.id) throw new TralixError(userLoggedOut, {}, account.user)
    if (!account.extras.fbMarketplaceID) throw new TralixError(userLoggedOut, {}, account.extras)
    return account
  } catch (error) {
    handleException(error, undefined, logger)
    throw new TralixError(unexpectedRequestResponse)
  }
}

function readAccount(answer: unknown): ConnectedAccount<FacebookExtras> {
  const { viewer } = dataOf(answer)
  const marketplace = viewer?.marketplace_settings?.current_marketplace
  return {
    user: { id: viewer?.actor?.id ?? '', username: viewer?.actor?.name ?? '', email: '' },
    extras: {
      fbMarketplaceID: marketplace?.id ?? '',
      currency: marketplace?.primary_currency || 'USD',
      countryCode: 'US',
      rawCategoriesAndSpecifics: null,
    },
  }
}
