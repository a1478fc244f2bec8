/** The document in which the back end keeps a seller's account at a marketplace. */
export const connectionPath = (userId: string, marketplaceID: string) =>
  `users/${userId}/connections/${marketplaceID}`
