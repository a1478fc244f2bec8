/** The category specifics that hold a listing's primary and secondary category in the seller's eBay store. */
export const STORE_CATEGORY_KEY = 'StoreCategoryName'
export const STORE_CATEGORY_2_KEY = 'StoreCategory2Name'

export const DEFAULT_STORE_CATEGORY_NAME = 'placeholder'

/** A store category as those specifics hold it. */
export const parseStoreCategory = (name: string | null | undefined, id: string | number) =>
  `${name ?? DEFAULT_STORE_CATEGORY_NAME}:${id}`
