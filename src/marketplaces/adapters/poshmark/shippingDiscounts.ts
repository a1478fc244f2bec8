import { onSignOut } from '#/core/session/localSession'
import { CORSWebRequest } from '#/marketplaces/requests/CORSWebRequest'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { checkAnswer } from './checkAnswer'
import { createDraft, poshmarkWriter } from './poshmarkWriter'
import { listingDiscountParams, OFFER_DISCOUNT_PARAMS, readDiscounts } from './wire/discounts'
import { siteHeaders } from './wire/requests'

// Poshmark quotes discounts only for a post. One draft serves all of a user's look-ups, or they would pile up.
const draftByUser = new Map<string, Promise<string>>()

onSignOut(() => draftByUser.clear())

function lookUpDraft(userId: string): Promise<string> {
  const draft =
    draftByUser.get(userId) ?? poshmarkWriter(CORSWebRequest()).then((writer) => createDraft(writer, userId))
  draftByUser.set(userId, draft)
  draft.catch(() => draftByUser.delete(userId))
  return draft
}

async function fetchDiscounts(url: string, params: object) {
  const answer = await checkAnswer(CORSWebRequest()({ url, params, headers: siteHeaders() }), {
    ifMissing: {},
  })
  return readDiscounts(answer) ?? unreadable('poshmark', 'shipping discounts')
}

/** The shipping discounts that a listing at this price may have. */
export async function getDiscountShipping({
  listingPrice,
  userId,
}: {
  listingPrice: string
  userId: string
}) {
  const params = listingDiscountParams(await lookUpDraft(userId), listingPrice)
  const { options, defaultValue } = await fetchDiscounts(POSHMARK.getDiscountShippingUrl(userId), params)
  // The seller may have deleted the draft.
  if (options.length === 0) draftByUser.delete(userId)

  const enabledOptions = options.filter(({ disabled }) => !disabled)
  const optionToSet = enabledOptions.find(({ value }) => value === defaultValue) ?? enabledOptions[0]
  return { options, defaultValue, optionToSet, enabledOptions }
}

export const poshmarkAPI = {
  /** The shipping discounts that may go with an offer. */
  async getOfferDiscountShipping({ userId }: { userId: string }) {
    const { options, message } = await fetchDiscounts(
      POSHMARK.getOfferDiscountShippingUrl(userId),
      OFFER_DISCOUNT_PARAMS,
    )
    return { options, shippingDiscountMessage: message }
  },
}
