import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { refusalOf } from '#/marketplaces/requests/refusals'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import { getCredentials } from './getCredentials'
import { readProduct } from './wire/pages'

/** What a product's page says of it; nothing when that page holds no product. */
export async function getProduct(session: SessionArgs, listedID: string) {
  const url = VESTIAIRE.createListingUrl(encodeURIComponent(listedID))
  return readProduct(await sessionRequest(session)<string>({ url, responseType: 'text' }))
}

/** Vestiaire gives a product its page once it has reviewed it. Rejects where nothing can be told. */
export async function isUnderReview(session: SessionArgs, listedID: string): Promise<boolean> {
  try {
    if (await getProduct(session, listedID)) return false
  } catch (error) {
    if (refusalOf(error)?.status === 404) return true
    throw error
  }
  // The log-in page holds no product either.
  await getCredentials(sessionRequest(session))
  return true
}
