import type { AppLogger } from '#/core/logging/createLogger'
import type { facebookWeightUnitMap } from '#/marketplaces/countries/countryTables'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'

export type FacebookOperationContext = {
  session: SessionArgs
  /** Of the shipping queries. */
  currencyCode: string
  /** Whose units a custom package weight has. */
  countryCode: keyof typeof facebookWeightUnitMap
  logger: AppLogger
  flags?: { FACEBOOK_SYNC_V2?: boolean }
}

/** Facebook is offered to US sellers alone, whatever their connection says. */
export const toOperationContext = (
  { cookies, userAgent }: SessionArgs,
  logger: AppLogger,
): FacebookOperationContext => ({
  session: { cookies, userAgent },
  currencyCode: 'USD',
  countryCode: 'US',
  logger,
})
