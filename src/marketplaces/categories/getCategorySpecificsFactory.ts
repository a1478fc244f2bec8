import type { CategorySpecificsArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { CategorySpecificsV1 } from '#/model/taxonomy/categorySpecifics'
import { getCategorySpecificsService } from './getCategorySpecificsService'
import { parseCategorySpecificsV2ToV1 } from './parseCategorySpecificsV2ToV1'

/** The `getCategorySpecifics` of a marketplace whose fields the web API knows. */
export function getCategorySpecificsFactory(marketplaceID: string) {
  return async (context: WithApiClient, args: CategorySpecificsArgs): Promise<CategorySpecificsV1> => {
    const category = args.listing.overrides?.categoryV2 || undefined
    const specifics = await getCategorySpecificsService(context, {
      marketplaceID,
      categoryID: category?.id ?? '',
      path: checkUsePathsForQuery(args),
      extras: category?.extras,
      onDemand: args.onDemand,
    })
    return parseCategorySpecificsV2ToV1(specifics)
  }
}

/** The category's ancestors, when their fields are wanted too. Stored identifiers may be numbers. */
function checkUsePathsForQuery({ listing, useSpecificsFromParent }: CategorySpecificsArgs) {
  const category = listing.overrides?.categoryV2 || undefined
  const id = category?.id || listing.overrides?.category
  if (!id || !useSpecificsFromParent || !Array.isArray(category?.path)) return undefined
  return category.path.filter((entry) => String(entry) !== String(id))
}
