import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { isNumber } from '#/core/numbers/toNumber'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import type { Item } from '#/model/item/Item'
import { type Category, isTralixCategory } from '#/model/taxonomy/category'
import type { VCClient } from './MobileVCClient'
import { type Draft, readDraft, readNewDraft, readOutcome } from './wire/answers'
import { type DraftFields, normalizeUpdateValues } from './wire/fields'

export const draftIdPath = 'listings.vestiaire.marketplaceSpecifics.draftId'

/** Stands for every brand that Vestiaire does not know. */
const OTHER_BRAND = '185'

/** A draft is made for these two, and they cannot be changed afterwards. */
export type DraftSubject = { categoryV2: Category; brand: string }

export async function createDraft(
  { ask, v2 }: VCClient,
  { categoryV2, brand }: DraftSubject,
): Promise<Draft> {
  const levels = String(categoryV2.id).split('&')
  const data = {
    ...(isNumber(brand) ? { brand } : { brand: OTHER_BRAND, otherBrand: brand }),
    universe: levels[0],
    page: levels.at(-1),
  }
  const answer = await ask({ ...v2('deposit/addPreduct/'), method: 'POST', data })
  return readNewDraft(answer) ?? unreadable('vestiaire', 'new draft')
}

export async function getDraft({ ask, v1 }: VCClient, id: string) {
  return readDraft(await ask(v1('getPreduct', { id }))) ?? unreadable('vestiaire', 'draft')
}

export const deleteDraft = ({ ask, v1 }: VCClient, id: string) => ask(v1('deletePreduct', { id }))

/** A draft outlives a failed listing, so an update that went unheard would publish the old values. */
export async function updateFields({ ask, v1 }: VCClient, id: string, all: DraftFields): Promise<void> {
  const { fields, fieldsInQueryString } = normalizeUpdateValues(all)
  const request = v1('updatePreduct', { withAddressV2: 1, id, ...fields })
  const answer = await ask({ ...request, url: [request.url, fieldsInQueryString].filter(Boolean).join('?') })
  const { refusal } = readOutcome(answer) ?? unreadable('vestiaire', 'update')
  if (refusal) throw new TralixError(refusal)
}

export function storeDraftId(context: MarketplaceHandlerContext, { userID, itemID }: Item, draftId: string) {
  return context.updateFirebaseDoc(`users/${userID}/items/${itemID}`, { [draftIdPath]: draftId })
}

/** Gives the item a new draft for its category and brand. */
export async function openDraft(context: MarketplaceHandlerContext, client: VCClient, item: Item) {
  const { categoryV2, brand } = item.listings.vestiaire.overrides
  if (!isTralixCategory(categoryV2) || !brand) {
    throw new TralixError(errorMessagesDict.vestiaire.draftNotCreated)
  }
  const draft = await createDraft(client, { categoryV2, brand })
  await storeDraftId(context, item, draft.id)
  return draft
}
