import type { ItemServiceContext } from './ItemServiceContext'

type Changes = Partial<Omit<ItemServiceContext, 'user' | 'flags'>> & {
  user?: Partial<ItemServiceContext['user']>
  flags?: Partial<ItemServiceContext['flags']>
}

/** For tests and benchmarks: a US seller with every flag on and no defaults, whose look-ups find nothing. */
export function offlineContext({ user, flags, ...lookUps }: Changes = {}): ItemServiceContext {
  return {
    user: {
      marketplaceDefaults: async () => undefined,
      getCountryCode: () => 'US',
      getDepopCountryInfo: async () => ({}),
      getEbayConnection: async () => null,
      ...user,
    },
    flags: {
      isMultiQuantityItemsEnabled: async () => true,
      isManageImagesByMarketplaceFlagged: async () => true,
      isEbayUpcCategorySpecificFieldEnabled: true,
      ...flags,
    },
    searchBrand: async () => [],
    getNewCategory: async () => undefined,
    getCategorySpecifics: async () => undefined,
    ...lookUps,
  }
}
