export const PRICING_FORMAT_PATH = 'listings.ebay.marketplaceSpecifics.pricingFormat'

/** eBay calls an auction "Chinese". */
export const isAuctionFormat = (format: unknown) => format === 'Chinese'
