import { errorMessagesDict, getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import type { ErrorContext } from '#/core/errors/HandledErrorType'
import { TralixError } from '#/core/errors/TralixError'

/** The marketplace's session has gone in the middle of an operation. */
export class NotConnectedError extends TralixError {
  constructor(message: string = errorMessagesDict.marketplace.tokenError, context?: ErrorContext) {
    super(message, {}, context)
  }
}

/** The seller is not logged in at the marketplace. To the connection flows this is no failure. */
export class MarketplaceUserNotLoggedInError extends TralixError {
  constructor(context: ErrorContext, message: string = errorMessagesDict.errors.userLoggedOut) {
    super(message, { alertTeam: false }, context)
  }
}

export class MarketplaceConnectionExpiredError extends TralixError {
  constructor(
    context: ErrorContext,
    message: string = errorMessagesDict.errors.unexpectedProcessingUserMarketplace,
  ) {
    super(message, { alertTeam: false }, context)
  }
}

/**
 * What an adapter says of a session that is over, in the words by which the connection is marked as expired;
 * nothing for any other failure.
 */
export function asExpiredConnection(marketplace: string, error: unknown) {
  const isSessionOver = error instanceof MarketplaceUserNotLoggedInError || error instanceof NotConnectedError
  if (!isSessionOver) return undefined
  return new MarketplaceConnectionExpiredError(
    { marketplace },
    getMarketplaceConnectionExpiredError(marketplace),
  )
}

/** No answer, or "too many requests": it says nothing about the session, and waiting is the cure. */
export class MarketplaceUnavailableError extends TralixError {
  constructor(message: string, cause: unknown, context: ErrorContext) {
    super(message, { allowRetry: true }, TralixError.fromError(cause, message, {}, context).ctx)
  }
}

/** The marketplace knows no such listing any more, so there is nothing to take down. */
export class ListingNotFoundError extends TralixError {
  constructor() {
    super(errorMessagesDict.delist.itemNotFound)
  }
}

export class UserDismissedConnectionFlowError extends TralixError {
  constructor(context: ErrorContext, message = 'User cancelled connection flow') {
    super(message, { alertTeam: false }, context)
  }
}

export class NotImplementedFeatureError extends Error {
  override name = 'NotImplementedError'

  constructor(readonly feature: string) {
    super(`Error, attempted to call an unimplemented feature: ${feature}`)
  }
}
