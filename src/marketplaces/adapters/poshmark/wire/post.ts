import { compact, uniq } from 'es-toolkit'
import { toNumber } from '#/core/numbers/toNumber'
import { inMarketplaceCodes } from '#/marketplaces/shared/inMarketplaceCodes'
import type { Item } from '#/model/item/Item'
import { GROUP_CATEGORY_PREFIX } from '#/model/marketplaces/constants/poshmark'
import { tagsByMarketplace } from '#/model/marketplaces/tagsByMarketplace'
import { roundPrice } from '#/model/roundPrice'
import { listingPoshmarkOverride } from '#/model/selectors/marketplaceListings'
import { dollars } from './requests'

/** Without `scale` the size is the seller's own text. */
export type PostSize = { id: string; display: string; scale?: string }

type PostParts = { size?: PostSize; photoIds: string[]; isMultiQuantity: boolean }

const ONE_SIZE: PostSize = { id: 'OS', display: 'One Size', scale: 'standard' }
const NO_SUB_CATEGORY = '-NONE'
const CATEGORY_ID_LENGTH = 24

const wholeDollars = (price = '') => dollars(String(roundPrice(price)))

/** The body that fills a draft. What is undefined is not sent. */
export function toPostBody(item: Item, { size = ONE_SIZE, photoIds, isMultiQuantity }: PostParts) {
  const values = listingPoshmarkOverride(item)
  const { overrides, marketplaceSpecifics: specifics } = item.listings.poshmark
  const { condition, primaryColor, secondaryColor } = inMarketplaceCodes('poshmark', values)
  return {
    post: {
      title: values.title,
      description: values.description,
      brand: values.brand || undefined,
      condition: condition || 'not_nwt',
      colors: uniq(compact([primaryColor, secondaryColor])),
      style_tags: tagsByMarketplace('poshmark', values.tags),
      catalog: toCatalog(overrides.categoryV2?.path ?? []),
      price_amount: wholeDollars(values.price),
      original_price_amount: wholeDollars(specifics.originalPrice),
      inventory: toInventory(size, isMultiQuantity ? toNumber(values.quantity, 1) : 1),
      pictures: photoIds,
      seller_shipping_discount_id: specifics.discountShipping?.id || undefined,
      seller_private_info: {
        sku: values.sku || undefined,
        cost_price: specifics.costPriceAmount || undefined,
        other_info: specifics.otherInfo || undefined,
      },
    },
  }
}

function toCatalog(path: string[]) {
  const ids = path
    .map(String)
    .filter((id) => !id.startsWith(GROUP_CATEGORY_PREFIX))
    .map((id) =>
      id.endsWith(NO_SUB_CATEGORY) ? id.slice(0, -NO_SUB_CATEGORY.length).slice(0, CATEGORY_ID_LENGTH) : id,
    )
  const [department, category, sub_category] = uniq(ids)
  return { department, category, sub_category }
}

function toInventory({ id, display, scale }: PostSize, quantity_available: number) {
  const size = { id, display, size_set: scale, is_custom: !scale }
  return { size_quantities: [{ size, quantity_available }] }
}
