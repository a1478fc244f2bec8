import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { Connection } from '#/marketplaces/handler/MarketplaceHandler'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import type { LabelledValue } from '#/model/item/GeneralDetails'
import type { ShopifyExtras } from './shopifySession'
import { openStoreAdmin } from './storeAdmin'
import { readCollections, readErrors, readLocations } from './wire/answers'
import { customCollections, locations } from './wire/operations'

/** The first fifty by title. A smart collection takes its products by rule, so none is among them. */
export async function getCollectionsService(session: Connection<ShopifyExtras>): Promise<LabelledValue[]> {
  const admin = await openStoreAdmin(session, session.extras.adminURL)
  const answer = await admin.ask(customCollections)
  const refusal = readErrors(answer)?.firstMessage
  if (refusal) throw new TralixError(refusal)

  const collections = readCollections(answer) ?? unreadable('shopify', 'collections')
  return collections.map(({ id, title }) => ({ value: id, label: title }))
}

export async function getLocationsService(session: Connection<ShopifyExtras>): Promise<LabelledValue[]> {
  const admin = await openStoreAdmin(session, session.extras.adminURL)
  const found = readLocations(await admin.ask(locations))
  if (!found) throw new TralixError(errorMessagesDict.shopify.malformedLocations)
  return found.map(({ id, name }) => ({ value: id, label: name || 'Shopify location' }))
}
