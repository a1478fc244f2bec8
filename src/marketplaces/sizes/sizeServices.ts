import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { LabelledValue, Size } from '#/model/item/GeneralDetails'
import type { CategorySpecificOption } from '#/model/taxonomy/categorySpecifics'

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

type SizeMapperQuery = {
  size: Size
  to: { marketplace: string; categoryId?: string }
  /** The size options of a marketplace whose fields the web API does not know. */
  categorySpecifics: Record<string, CategorySpecificOption>
}

/** A field of the marketplace's category, with the value that it should hold. */
type MappedField = { id: string; option: { value: string } }

export type SizeMatch = { size?: MappedField; scale?: MappedField }

export async function getSizeMapper(
  { apiClient }: WithApiClient,
  query: SizeMapperQuery,
): Promise<SizeMatch> {
  const { data } = await apiClient.post<{ match?: SizeMatch | null }>('/api/rest/v1/size/mapper', query)
  return data.match ?? {}
}
