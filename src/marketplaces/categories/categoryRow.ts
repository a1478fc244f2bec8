import { Logger } from '#/core/context/Logger'
import type { Category } from '#/model/taxonomy/category'

/** The app's own catalogue of categories and brands, beside those of the marketplaces. */
export const GENERAL_CATALOGUE = 'tralix'

/** The catalogue that serves a form: the general form has the app's own. */
export const catalogueOf = (marketplaceID?: string) =>
  !marketplaceID || marketplaceID === 'general' ? GENERAL_CATALOGUE : marketplaceID

/** The parent of every top category. */
export const ROOT_CATEGORY_ID = '__root'

/** A category as the web API sends it. */
export type CategoryRow = {
  id: string
  has_children?: boolean
  is_leaf?: boolean
  last_subcategory_label: string
  all_category_label: string[]
  parent_category_id_path?: string[]
  payload_text?: string
}

export function parser(row: CategoryRow | null | undefined): Category | undefined {
  if (!row) return undefined
  const extras = readExtras(row)
  return {
    id: row.id,
    path: [...(row.parent_category_id_path ?? []), row.id],
    isLeaf: row.is_leaf,
    displayName: row.last_subcategory_label,
    displayPath: row.all_category_label,
    hasChildren: row.has_children,
    ...(extras && { extras }),
  }
}

export function parseCategoryRows(rows: unknown): Category[] {
  return Array.isArray(rows) ? rows.flatMap((row) => parser(row) ?? []) : []
}

function readExtras({ id, payload_text }: CategoryRow): Category['extras'] {
  try {
    return payload_text ? JSON.parse(payload_text) || undefined : undefined
  } catch {
    Logger().warn('Category payload is not JSON', { id })
    return undefined
  }
}

/** The row of a category in a catalogue, as the mapper wants it. */
export function fromV2Category(
  { id, path, displayName, displayPath, isLeaf, hasChildren }: Category,
  { marketplace_id, country_code }: { marketplace_id: string; country_code?: string },
) {
  const ancestors = path.slice(0, -1)
  return {
    id,
    doc_id: `${marketplace_id}:${id}`,
    marketplace_id,
    parent_category_id: ancestors.at(-1) || ROOT_CATEGORY_ID,
    all_category_label: displayPath,
    last_subcategory_label: displayName,
    completion_text: displayPath.join(' '),
    most_relevant_text: displayName,
    parent_category_id_path: ancestors,
    searchable_text: ancestors,
    is_leaf: isLeaf === true,
    has_children: hasChildren === true,
    country_code: country_code || 'US',
    status: 'active',
  }
}
