/** The seller's user on a marketplace, with which a listing was made. */
export type MarketplaceAccount = { id?: string; username?: string; email?: string }
