import { onSignOut } from '#/core/session/localSession'
import type { Connection } from '#/marketplaces/handler/MarketplaceHandler'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { checkAnswer } from './checkAnswer'
import { createDraft, poshmarkWriter } from './poshmarkWriter'
import { listingDiscountParams, OFFER_DISCOUNT_PARAMS, readDiscounts } from './wire/discounts'
import { siteHeaders } from './wire/requests'

// Poshmark quotes discounts only for a post. One draft serves all of a user's look-ups, or they would pile up.
const draftByUser = new Map<string, Promise<string>>()

onSignOut(() => draftByUser.clear())

function lookUpDraft(session: Connection, userId: string): Promise<string> {
  const draft =
    draftByUser.get(userId) ??
    poshmarkWriter(sessionRequest(session)).then((writer) => createDraft(writer, userId))
  draftByUser.set(userId, draft)
  draft.catch(() => draftByUser.delete(userId))
  return draft
}

async function fetchDiscounts(session: Connection, url: string, params: object) {
  const answer = await checkAnswer(sessionRequest(session)({ url, params, headers: siteHeaders() }), {
    ifMissing: {},
  })
  return readDiscounts(answer) ?? unreadable('poshmark', 'shipping discounts')
}

/** The shipping discounts that a listing at this price may have. */
export async function getDiscountShipping(session: Connection, listingPrice: string) {
  const userId = session.user.id ?? ''
  const params = listingDiscountParams(await lookUpDraft(session, userId), listingPrice)
  const { options, defaultValue } = await fetchDiscounts(
    session,
    POSHMARK.getDiscountShippingUrl(userId),
    params,
  )
  // The seller may have deleted the draft.
  if (options.length === 0) draftByUser.delete(userId)

  const enabledOptions = options.filter(({ disabled }) => !disabled)
  const optionToSet = enabledOptions.find(({ value }) => value === defaultValue) ?? enabledOptions[0]
  return { options, defaultValue, optionToSet, enabledOptions }
}

export const poshmarkAPI = {
  /** The shipping discounts that may go with an offer. */
  async getOfferDiscountShipping(session: Connection) {
    const { options, message } = await fetchDiscounts(
      session,
      POSHMARK.getOfferDiscountShippingUrl(session.user.id ?? ''),
      OFFER_DISCOUNT_PARAMS,
    )
    return { options, shippingDiscountMessage: message }
  },
}
