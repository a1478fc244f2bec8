import { toNumber } from '#/core/numbers/toNumber'
import { getImages, getImageURLToPreview } from '../images/imageURLs'
import type { ItemStatus, StoredItem } from '../item/Item'
import type { ItemImage } from '../item/ItemImage'
import { isRecord, listOrEmpty } from '../storedValues'
import type { Category } from '../taxonomy/category'
import { itemGeneralDetails } from './listingSources'
import { itemSelector } from './selector'

export const ITEM_SUB_CATEGORY_DELIMITER = '~>~'

/** A category's whole path as one text. */
export const categoryPathText = (category: Category | undefined) =>
  listOrEmpty(category?.displayPath).join(ITEM_SUB_CATEGORY_DELIMITER)

export const itemStatus = itemSelector((item): ItemStatus => item.status || { inProgress: true })

export const itemPrice = itemSelector((item) => toNumber(itemGeneralDetails(item).price))

export const itemCost = itemSelector((item) => toNumber(itemGeneralDetails(item).cost))

export const itemShippingDetails = itemSelector((item) => item.shippingDetails)

export const itemSku = itemSelector((item) => itemGeneralDetails(item).sku ?? '')

export const itemImages = itemSelector((item): ItemImage[] =>
  listOrEmpty(itemGeneralDetails(item).images).filter(isRecord),
)

export const itemImagesUrl = itemSelector((item) => getImages(itemImages(item)))

export const getPreviewImageURL = (item?: StoredItem | null) =>
  getImageURLToPreview(listOrEmpty(itemGeneralDetails(item).images).find(isRecord))

export const itemImagePreviewURL = itemSelector(getPreviewImageURL)

export const itemCategory = itemSelector((item) => itemGeneralDetails(item).categoryV2)

export const itemCategoryDisplayPath = itemSelector((item) => listOrEmpty(itemCategory(item)?.displayPath))

export const itemMainCategory = itemSelector((item) => itemCategoryDisplayPath(item)[0])

export const itemSubCategory = itemSelector((item) => categoryPathText(itemCategory(item)))

export const itemLabels = itemSelector((item) => listOrEmpty(item.labels))

export const itemOrigin = itemSelector((item) => item.origin)
