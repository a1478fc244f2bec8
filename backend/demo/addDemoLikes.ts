import { getSendOfferMarketplaces } from '#/model/marketplaces/marketplacesByCountry'
import type { Backend } from '../Backend'

const BUYERS = ['maya_thrifts', 'jonas_k', 'closet_of_ines', 'theo_finds']

/** Two to four buyers like each of the shop's live listings, wherever offers can be sent. */
export function addDemoLikes({ siteAccounts, siteListings }: Backend, username: string): void {
  for (const site of getSendOfferMarketplaces()) {
    const live = siteListings.of(siteAccounts.open(site, username)).filter(({ status }) => status === 'live')
    for (const [index, listing] of live.entries()) {
      BUYERS.slice(index % 3).reduce(
        (liked, buyer) => siteListings.like(liked, siteAccounts.open(site, buyer)),
        listing,
      )
    }
  }
}
