import { fetchSizeField } from '#/marketplaces/adapters/mercari/fetchSizeField'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { LabelledValue, Size } from '#/model/item/GeneralDetails'
import { NA_SCALE } from '#/model/taxonomy/categorySpecifics'

type SizeQuery = { marketplace: string; categoryId: string }

/** The sizes of a category, and its size types if it has any. */
export type Sizes = SizeQuery & { values: LabelledValue[]; scales: LabelledValue[] | null }

const toOption = ({ label, value }: LabelledValue) => ({ label, value })

export async function getSizesService({ apiClient }: WithApiClient, query: SizeQuery): Promise<Sizes> {
  const { data } = await apiClient.post<Sizes>('/api/rest/v1/size/query', query)
  return {
    categoryId: data.categoryId,
    marketplace: data.marketplace,
    values: data.values.map(toOption),
    scales: data.scales?.map(toOption) ?? null,
  }
}

type SizeMapperQuery = { size: Size; to: SizeQuery }

/** A field of the marketplace's category, with the value that it should hold. */
type MappedField = { id: string; option: { value: string } }

export type SizeMatch = { size?: MappedField; scale?: MappedField }

export async function getSizeMapper(
  { apiClient }: WithApiClient,
  { size, to }: SizeMapperQuery,
): Promise<SizeMatch> {
  // The web API does not know Mercari's sizes, so it is told them.
  const { Size } = to.marketplace === 'mercari' ? await fetchSizeField(to.categoryId) : {}
  const { data } = await apiClient.post<{ match?: SizeMatch | null }>('/api/rest/v1/size/mapper', {
    size,
    to,
    categorySpecifics: Size?.scales[NA_SCALE.id]?.options ?? {},
  })
  return data.match ?? {}
}
