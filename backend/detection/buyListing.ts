import { isAPIMarketplace } from '#/model/marketplaces/marketplaces'
import type { Backend } from '../Backend'
import type { SiteListing } from '../sites/frame/SiteListings'
import { changeSetup, sellersWhose, setupOf } from './DetectionSetup'
import { detectSale } from './detectSale'

/** A buyer takes one unit of a live listing. The app hears of it only where the seller's switch is on. */
export function buyListing(backend: Backend, listing: SiteListing, date = Date.now()): void {
  const { site } = listing
  backend.database.transaction(() => {
    const purchase = { bought: backend.siteListings.sellUnit(listing), date }
    for (const seller of sellersWhose(backend, ({ switches }) => switches?.[site]?.enabled)) {
      const { isComputerOn, unseenPurchases = [] } = setupOf(backend, seller)
      if (isAPIMarketplace(site) || isComputerOn) detectSale(backend, seller, purchase)
      else changeSetup(backend, seller, { unseenPurchases: [...unseenPurchases, purchase] })
    }
  })
}
