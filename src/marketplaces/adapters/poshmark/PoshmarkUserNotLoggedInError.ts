import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'

export class PoshmarkUserNotLoggedInError extends MarketplaceUserNotLoggedInError {
  /** `userInfo` is what the page still says of its visitor. */
  constructor(
    readonly userInfo?: MarketplaceAccount,
    message?: string,
  ) {
    super({ marketplace: 'poshmark' }, message)
  }
}
