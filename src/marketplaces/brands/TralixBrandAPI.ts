import { isEqual, uniqWith } from 'es-toolkit'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { type Brand, searchBrandService } from '#/marketplaces/shared/searchBrandService'

/** Both operations reject when a request fails, so that "no answer" is never taken for "no such brand". */
export type BrandAPI = {
  /** The marketplace's value for a brand's name. Without one: the empty text, or with `keepSearch` the name. */
  brandMapper(marketplaceID: string, keepSearch?: boolean): (brand: string) => Promise<string>
  /** The brands of the current values, followed by those that the search text finds. */
  brandsOptionService(
    marketplaceID: string,
    categoryID?: string,
  ): (search: string, values: readonly (string | number)[]) => Promise<Brand[]>
}

export function TralixBrandAPI(dependencies: WithApiClient): BrandAPI {
  return {
    brandMapper: (marketplaceID, keepSearch) => async (brand) => {
      if (!brand) return ''
      const found = await searchBrandService(dependencies, { marketplaceID, search: brand })
      const match = found.find(({ label }) => label?.toLowerCase() === brand.toLowerCase())
      if (match) return String(match.value)
      return keepSearch ? brand : ''
    },

    brandsOptionService: (marketplaceID, categoryID) => async (search, values) => {
      const queries = [...values.map((value) => ({ search: String(value), matchValue: true })), { search }]
      const answers = await Promise.all(
        queries.map((query) => searchBrandService(dependencies, { marketplaceID, categoryID, ...query })),
      )
      return uniqWith(answers.flat(), isEqual)
    },
  }
}
