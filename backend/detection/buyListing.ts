import { isAPIMarketplace } from '#/model/marketplaces/marketplaces'
import type { Backend } from '../Backend'
import type { SiteListing } from '../sites/frame/SiteListings'
import { sellersWhose, setupOf } from './DetectionSetup'
import { detectSale } from './detectSale'
import { keepUnseen } from './unseenPurchases'

/**
 * A buyer takes one unit of a live listing, at the last price that they were offered.
 * The app hears of it only where the seller's switch is on.
 */
export function buyListing(
  backend: Backend,
  listing: SiteListing,
  { buyer, date = Date.now() }: { buyer?: string; date?: number } = {},
): void {
  const { site, offers } = listing
  const { price } = offers?.findLast((offer) => offer.buyer === buyer) ?? listing
  backend.database.transaction(() => {
    const purchase = { bought: { ...backend.siteListings.sellUnit(listing), price }, date }
    for (const seller of sellersWhose(backend, ({ switches }) => switches?.[site]?.enabled)) {
      const isSeen = isAPIMarketplace(site) || setupOf(backend, seller).isComputerOn
      if (isSeen) detectSale(backend, seller, purchase)
      else keepUnseen(backend, seller, purchase)
    }
  })
}
