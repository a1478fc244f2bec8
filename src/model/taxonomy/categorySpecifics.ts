/** One of the values that a category's field offers. */
export type CategorySpecificOption = {
  /** What is stored when the option is chosen. */
  id: string
  display: string
  /** The values of another field under which the option applies. */
  rules?: { parentValueID?: string | string[] }
  order?: number
}

/** "FreeText" lets the seller enter values beside the options; any other mode does not. */
type SelectionMode = 'FreeText' | 'SelectionOnly' | (string & {})

/** A unit or sizing system in which a field's value is given. */
export type CategorySpecificScale = {
  id: string
  display: string
  options: Record<string, CategorySpecificOption>
  /** Only on a scale that is one of several. */
  selectionMode?: SelectionMode
}

export type CategorySpecificRules = {
  minValues?: number
  maxValues?: number
  selectionMode?: SelectionMode
  /** Mercari: the field applies only while another field has this value. */
  parentValueID?: string
}

/** A field that a marketplace asks for in a category: size, material, grade and the like. */
export type CategorySpecific = {
  id: string
  display: string
  rules: CategorySpecificRules
  scales: Record<string, CategorySpecificScale>
  showHelper?: boolean
  order?: number
}

/** A category's fields by their keys, as forms, validation and adapters read them. */
export type CategorySpecificsV1 = Record<string, CategorySpecific>

export type CategorySpecificsOptions = { required: CategorySpecificsV1; optional: CategorySpecificsV1 }

/** A field as the web API sends it. An embedded one is a scale of the field that `path` begins with. */
export type CategorySpecificV2 = {
  id: string
  display: string
  rules: { embedded?: boolean; showHelper?: boolean; fieldOptions: CategorySpecificRules }
  options?: Record<string, CategorySpecificOption>
  path?: string[]
  order?: number
}

export type CategorySpecificsV2 = Record<string, CategorySpecificV2>

/** The only scale of a field that offers no choice of scale. */
export const NA_SCALE = { id: 'na_scale', display: 'N/A Scale' } as const

/** Poshmark's scale for a size in the seller's own words. */
export const CUSTOM_SIZE_SCALE = 'customSize'

export const isRequired = ({ rules }: CategorySpecific) => (rules.minValues ?? 0) > 0

export const shouldShowMultiSelect = ({ rules }: CategorySpecific) => (rules.maxValues ?? 1) > 1

export const multiSelectLimit = (specific: CategorySpecific) =>
  shouldShowMultiSelect(specific) ? specific.rules.maxValues : undefined

export const isFreeText = ({ rules }: CategorySpecific) => rules.selectionMode === 'FreeText'

export const isNAScaleType = ({ scales }: CategorySpecific) =>
  Object.values(scales).some(({ id }) => id === NA_SCALE.id)

/** The key of a field's value in a listing's `categorySpecifics`, which keeps each category's values apart. */
export const categorySpecificKey = (categoryId: string, fieldId: string) => `${categoryId}_${fieldId}`

/** The keys down to that value: each dot of a category's identifier opens a record, a field's dot does not. */
export function categorySpecificKeys(categoryId: string, fieldId: string): string[] {
  const levels = String(categoryId).split('.')
  return levels.map((level, depth) =>
    depth < levels.length - 1 ? level : categorySpecificKey(level, fieldId),
  )
}

/** Where the chosen scale is stored, given the path or the key of the field's value. */
export const getScaleFieldName = <Name extends string>(fieldName: Name) => `${fieldName}_scale` as const

export function genericCategorySpecifics<Id extends string>(marketplace: Id) {
  return (categoryId: string, { id }: Pick<CategorySpecific, 'id'>) =>
    `listings.${marketplace}.categorySpecifics.${categorySpecificKey(categoryId, id)}` as const
}
