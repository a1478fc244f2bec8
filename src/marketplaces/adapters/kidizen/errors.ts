/*
 * Holds Kidizen's own errors: one for a listing that fails validation, with the site's message if
 * there is one, and one for a 401.
 */
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { errors } from '#/model/marketplaces/constants/kidizen'

export class KidizenListingValidationError extends TralixError {
  override name = 'KidizenListingValidationError'

  constructor(readonly validationErrorMessage?: string) {
    super(`${errors.listingValidation}${validationErrorMessage ? `: ${validationErrorMessage}` : '.'}`)
  }
}

/**
 * Returns undefined for other answers, so callers can chain further explanations with ??.
 */
export const explainLoggedOut = (answer?: Refusal) =>
  answer?.status === 401 ? new MarketplaceUserNotLoggedInError({}) : undefined
