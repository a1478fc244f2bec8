import type { MarketplaceSite } from '#/core/settings/marketplaceOrigins'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { domainPattern, hostPattern } from '#/marketplaces/shared/hostPatterns'
import type { Marketplace } from '#/model/marketplaces/marketplaces'

const PORT = '(?::\\d+)?'

const host = (site: MarketplaceSite) => hostPattern(marketplaceOrigins[site]) + PORT
const domain = (site: MarketplaceSite) => domainPattern(marketplaceOrigins[site]) + PORT

/** A subdomain that the live site requires. The local stand-in, with its one label, has none. */
const under = (labels: string, site: MarketplaceSite) => `(?:(?:${labels})\\.${domain(site)}|${host(site)})`

const anywhere = (hostText: string, ...paths: RegExp[]) =>
  paths.map((path) => new RegExp(`https?://${hostText}${path.source}`))

/** Only the scheme of the settings, which is the secure one for every live site. */
const exactly = (site: MarketplaceSite, path: RegExp) =>
  new RegExp(`^${new URL(marketplaceOrigins[site]).protocol}//${host(site)}${path.source}$`)

const STORE_NAME = '[\\w+.-]+'

// A title may begin with digits, which are then not the identifier.
const ebay = (site: MarketplaceSite) =>
  anywhere(host(site), /\/(?:itm|i)\/(\d+)(?![^/?#]*\/\d)/, /\/(?:itm|i)\/.*\/(\d+)/)
const vinted = (site: MarketplaceSite) => [exactly(site, /\/items\/(\d+)-[\w-]+(?:\?.*)?/)]
const depop = anywhere(host('depop'), /\/products\/([a-zA-Z\d]*)$/, /\/products\/([\w-]+)/)
const facebook = anywhere(
  `(?:${under('\\w+', 'facebook')}|${host('facebook-mobile')})`,
  /\/marketplace\/item\/(\d+)/,
)
const whatnot = (['whatnot', 'whatnot-stage'] as const).map((site) =>
  exactly(site, /\/listing\/(\w+)(?:\?\S*)?/),
)

/** By marketplace and country, in the order to try. The last group of each is the listing's identifier. */
export const listingAddressPatterns: Partial<Record<Marketplace, { US: RegExp[]; UK?: RegExp[] }>> = {
  ebay: { US: ebay('ebay'), UK: ebay('ebay-uk') },
  // The app itself writes addresses without a slug.
  poshmark: { US: anywhere(host('poshmark'), /\/listing\/[^/?#\s]+-(\w+)/, /\/listing\/(\w+)(?![^/?#])/) },
  etsy: {
    US: anywhere(host('etsy'), /\/listing\/(\d+)/),
    UK: anywhere(host('etsy'), /\/(?:[a-z]{2}\/)?listing\/(\d+)/),
  },
  mercari: { US: anywhere(host('mercari'), /\/.*\/item\/(\w+)/) },
  grailed: { US: anywhere(host('grailed'), /\/listings\/(\d+)/) },
  depop: { US: depop, UK: depop },
  tradesy: { US: anywhere(host('tradesy'), /\/\/?i\/.*\/(\d+)/, /\/edit-item\/(\d+)/) },
  kidizen: { US: anywhere(under('www|shop', 'kidizen'), /\/\/?items\/([a-zA-Z\d-]+)/) },
  facebook: { US: facebook, UK: facebook },
  shopify: {
    US: [
      ...anywhere(`${STORE_NAME}\\.${host('shopify-shops')}`, /\/admin\/products\/(\d+)/),
      ...anywhere(STORE_NAME + PORT, /\/products\/([a-zA-Z\d-]+)/),
      ...anywhere(`${host('shopify-admin')}/store/${STORE_NAME}`, /\/products\/(\d+)/),
    ],
  },
  vestiaire: {
    US: anywhere(
      under('de|es|fr|it|us|www', 'vestiaire'),
      /\/(?:(?:[\w-]+\/){3}(?:[a-zA-Z\d]+-)+)?(\d+).shtml/,
    ),
  },
  vinted: { US: vinted('vinted-us'), UK: vinted('vinted-uk') },
  sellwild: {
    US: [exactly('sellwild', /\/product\/(\d+).*/), exactly('sellwild-new', /\/product\/(\d+).*/)],
  },
  whatnot: { US: whatnot, UK: whatnot },
}
