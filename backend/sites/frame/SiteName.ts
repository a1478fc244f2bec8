import type { MobileMarketplace } from '#/model/marketplaces/marketplaces'

/** Kidizen has an adapter, though nobody is offered it. */
export type SiteName = MobileMarketplace | 'kidizen'
