import { TralixError } from '#/core/errors/TralixError'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import { getDraft } from './drafts'
import { clientFor } from './MobileVCClient'
import { readAddresses, readOutcome, readPriceCheck } from './wire/answers'

/** The addresses from which the seller ships, as options. */
export async function getShippings(session: SessionArgs) {
  const { ask, credentials, authToken } = await clientFor(session)
  const answer = await ask({
    url: `${VESTIAIRE.apiUrl.v2}users/addressV2?context=deposit`,
    headers: { ...credentials.headers, __session: authToken },
  })
  return readAddresses(answer) ?? unreadable('vestiaire', 'addresses')
}

type PriceQuestion = {
  id_page: string | number
  id_brand: string
  id_preduct: string
  pvp: string
  specificCurrency: string
}

/** What Vestiaire has against a price, if anything. */
export async function validatePrice(session: SessionArgs, question: PriceQuestion) {
  const { ask, v1 } = await clientFor(session)
  const terms = { withSimilarProduct: 1, sellerType: 'C2C', notSold: 0 }
  const answer = await ask({ ...v1('getPriceV2', { ...terms, ...question }), headers: {} })

  const check = readPriceCheck(answer)
  if (check) return check.errorMessage || undefined
  throw new TralixError(readOutcome(answer)?.refusal ?? unreadable('vestiaire', 'price'))
}

/** Nothing for a draft that has been submitted or deleted. */
export async function findOpenDraft(session: SessionArgs, draftId: string) {
  const draft = await getDraft(await clientFor(session), draftId)
  return typeof draft === 'string' ? undefined : draft
}
