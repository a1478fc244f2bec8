import { APIClient } from '#/core/context/APIClient'
import { toNumber } from '#/core/numbers/toNumber'
import { searchBrandService } from '#/marketplaces/shared/searchBrandService'
import type { Item } from '#/model/item/Item'
import { listingMercariOverride } from '#/model/selectors/marketplaceListings'
import type { MercariCaller } from './api/MercariCaller'

/** The form stores Mercari's number; a brand copied from the general details is still a name. */
export async function findBrandId({ apiClient = APIClient(), logger }: MercariCaller, item: Item) {
  const { brand, noBrand } = listingMercariOverride(item)
  if (noBrand || !brand) return undefined
  const known = toNumber(brand)
  if (known !== undefined) return known

  try {
    const [found] = await searchBrandService(
      { apiClient },
      { marketplaceID: 'mercari', search: brand, matchValue: true },
    )
    return toNumber(found?.value)
  } catch (error) {
    logger.warn('Going on without the brand, which could not be looked up', { brand }, error)
    return undefined
  }
}
