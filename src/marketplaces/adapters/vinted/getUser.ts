import { ValidationError } from 'yup'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { AppLogger } from '#/core/logging/createLogger'
import type { ConnectedAccount, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { getVintedUrls } from '#/model/marketplaces/constants/vinted'
import { extractUserInfo, vintedConnectionSchema } from './wire/createPage'

export type VintedExtras = { csrf?: string; countryCode: string; currencyCode: string; anonId?: string }

/** Every seller logs in on the British site, which then names the account's own country. */
export async function getUser(
  logger: AppLogger,
  session: SessionArgs,
): Promise<ConnectedAccount<VintedExtras>> {
  try {
    const info = extractUserInfo(await getDocument(sessionRequest(session), 'UK'))
    const { id, username, email, csrf, countryCode, currencyCode, anonId } =
      vintedConnectionSchema.validateSync(info, { abortEarly: false })
    logger.debug('Vinted - extractUserInfo response', { id, username, email, countryCode, currencyCode })
    return { user: { id, username, email }, extras: { csrf, countryCode, currencyCode, anonId } }
  } catch (error) {
    const errorMessages = ValidationError.isError(error) ? error.errors.join(',') : ''
    throw TralixError.fromError(error, errorMessagesDict.errors.userLoggedOut, {}, { errorMessages })
  }
}

export async function getCsrfFromMeta(sendRequest: SendRequest, countryCode: string): Promise<string> {
  return extractUserInfo(await getDocument(sendRequest, countryCode)).csrf
}

async function getDocument(sendRequest: SendRequest, countryCode: string): Promise<string> {
  const { baseUrl, createUrl } = getVintedUrls(countryCode)
  const page = await sendRequest<string>({
    url: createUrl,
    headers: { Origin: baseUrl, Referer: createUrl },
    responseType: 'text',
  })
  return page || unreadable('vinted', 'create page')
}
