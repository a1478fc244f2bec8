import type { StoredItem } from '#/model/item/Item'
import type { Category } from '#/model/taxonomy/category'
import type { CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'

/** What loading an item asks of the world outside it. */
export type ItemServiceContext = {
  user: {
    /** The seller's saved defaults by marketplace, and under "general". */
    marketplaceDefaults(): Promise<Record<string, unknown> | undefined>
    getCountryCode(): string
    getDepopCountryInfo(): Promise<{ marketplaceId?: string; currencyCode?: string }>
    getEbayConnection(): Promise<EbayStoreOwner | null | undefined>
  }
  flags: {
    isMultiQuantityItemsEnabled(): Promise<boolean> | boolean
    isManageImagesByMarketplaceFlagged(): Promise<boolean> | boolean
    isEbayUpcCategorySpecificFieldEnabled: boolean
  }
  searchBrand(query: {
    marketplaceID: 'depop'
    search: string
    matchValue: boolean
  }): Promise<{ value: string }[]>
  getNewCategory(query: { marketplaceID: 'depop'; text: string }): Promise<Category | null | undefined>
  getCategorySpecifics(query: {
    marketplaceID: 'ebay'
    categoryID: string
    extras?: Category['extras']
  }): Promise<CategorySpecificsV2 | undefined>
}

type EbayStoreOwner = { extras?: { Store?: { Categories?: { id: string | number; name?: string }[] } } }

/** One repair. It changes the load's own copy of the item in place. */
export type LoadStep = (item: StoredItem, context: ItemServiceContext) => void | Promise<void>
