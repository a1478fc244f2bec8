/** What marketplaces issue to a product that connects to them. */
export const marketplaceClients = {
  ebayClientId: process.env.EXPO_PUBLIC_EBAY_CLIENT_ID ?? 'local',
  ebayRedirectName: process.env.EXPO_PUBLIC_EBAY_REDIRECT_NAME ?? 'local',
  sellhoundClientId: process.env.EXPO_PUBLIC_SELLHOUND_CLIENT_ID ?? 'local',
  grailedSearchAppId: process.env.EXPO_PUBLIC_GRAILED_SEARCH_APP_ID ?? 'local',
  grailedSearchKey: process.env.EXPO_PUBLIC_GRAILED_SEARCH_KEY ?? 'local',
}
