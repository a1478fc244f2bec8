import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'

export class VintedSessionExpiredError extends MarketplaceUserNotLoggedInError {
  constructor(body: object = {}) {
    super({ ...body }, errorMessagesDict.vinted.invalidAuthenticationToken)
  }
}
