import { APIClient } from '#/core/context/APIClient'
import { Logger } from '#/core/context/Logger'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'

/** Its content belongs to the adapter that reads it. */
type MarketplaceConfig = Record<string, unknown>

const SLOT_MS = 2 * 60 * 60 * 1000

const cache = new Map<string, { slot: number; config: MarketplaceConfig }>()

/** Slots change at every even hour in UTC, so all devices take up a new configuration at the same time. */
const getTimeInterval = () => Math.floor(Date.now() / SLOT_MS)

export async function getMarketplaceConfigService<Config extends MarketplaceConfig = MarketplaceConfig>(
  { apiClient, logger }: Pick<MarketplaceHandlerContext, 'apiClient' | 'logger'>,
  marketplaceID: string,
): Promise<Config> {
  const slot = getTimeInterval()
  const cached = cache.get(marketplaceID)
  if (cached?.slot === slot) return cached.config as Config

  try {
    const { data } = await apiClient.get<Config | null>(`/api/config/marketplace/${marketplaceID}`)
    if (!data) throw new Error(`${marketplaceID} config is missing in the database`)
    cache.set(marketplaceID, { slot, config: data })
    return data
  } catch (error) {
    logger.warn(`Failed to get ${marketplaceID} config`, {
      message: error instanceof Error ? error.message : error,
    })
    throw error
  }
}

/** For callers that have no handler context. */
export function getMarketplaceConfig<Config extends MarketplaceConfig = MarketplaceConfig>(
  marketplaceID: string,
) {
  const logger = Logger().extend('getMarketplaceConfig')
  return getMarketplaceConfigService<Config>({ apiClient: APIClient(), logger }, marketplaceID)
}
