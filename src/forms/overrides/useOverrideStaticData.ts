import { useMemo } from 'react'
import { asText } from '#/core/text/asText'
import { useBrandAPI } from '#/marketplaces/brands/useBrandAPI'
import { useCategoryAPI } from '#/marketplaces/categories/useCategoryAPI'
import { LISTABLE_MARKETPLACES, type Marketplace } from '#/model/marketplaces/marketplaces'
import { copiesAt, type OverrideStaticData, staticOverrides } from '#/model/staticOverrides'
import type { Category } from '#/model/taxonomy/category'

/** Mappers that ask the catalogues. They reject when that fails, and the copy must then stay as it is. */
export function useLookUpMappers() {
  const { brandMapper } = useBrandAPI()
  const { categoryMapper } = useCategoryAPI('general')
  return useMemo(
    () => ({
      brand: (marketplace: Marketplace) => (brand: unknown) =>
        // These two take brands that their catalogues lack.
        brandMapper(marketplace, marketplace === 'vinted' || marketplace === 'vestiaire')(asText(brand)),
      category: (marketplace: Marketplace) => (category: unknown) =>
        categoryMapper(marketplace)(category as Category | undefined),
    }),
    [brandMapper, categoryMapper],
  )
}

/** Every copy of every general value, but for Vestiaire's brand and category, which have rules of their own. */
export function useOverrideStaticData(): OverrideStaticData {
  const { brand, category } = useLookUpMappers()
  return useMemo(
    () => ({
      ...staticOverrides,
      'generalDetails.brand': [
        ...staticOverrides['generalDetails.brand'],
        ...copiesAt('overrides.brand', ['mercari', 'depop', 'vinted'], brand),
        ...copiesAt('overrides.brands[0]', ['grailed'], brand),
      ],
      'generalDetails.categoryV2': copiesAt(
        'overrides.categoryV2',
        LISTABLE_MARKETPLACES.filter((marketplace) => marketplace !== 'vestiaire'),
        category,
      ),
    }),
    [brand, category],
  )
}
