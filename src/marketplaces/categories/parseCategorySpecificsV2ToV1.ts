import { mapValues } from 'es-toolkit'
import type {
  CategorySpecific,
  CategorySpecificOption,
  CategorySpecificScale,
  CategorySpecificsV1,
  CategorySpecificsV2,
  CategorySpecificV2,
} from '#/model/taxonomy/categorySpecifics'
import { NA_SCALE } from '#/model/taxonomy/categorySpecifics'

/** Folds the embedded entries, each one scale of another field, into the fields that own them. */
export function parseCategorySpecificsV2ToV1(entries: CategorySpecificsV2): CategorySpecificsV1 {
  const fields = Object.entries(entries).filter(([, entry]) => !entry.rules.embedded)
  return Object.fromEntries(fields.map(([key, entry]) => [key, toField(entry, nestedScales(key, entries))]))
}

function nestedScales(fieldKey: string, entries: CategorySpecificsV2) {
  return Object.keys(entries[fieldKey]?.options ?? {}).flatMap((key): [string, CategorySpecificScale][] => {
    const entry = entries[key]
    if (!entry?.rules?.embedded || entry.path?.[0] !== fieldKey) return []
    const { id, display, options = {} } = entry
    const selectionMode = Object.keys(options).length > 0 ? 'SelectionOnly' : 'FreeText'
    return [[key, { id, display, selectionMode, options }]]
  })
}

function toField(
  { id, display, rules, options }: CategorySpecificV2,
  scales: [string, CategorySpecificScale][],
): CategorySpecific {
  const { maxValues, minValues, selectionMode } = rules.fieldOptions
  return {
    id,
    display,
    rules: { maxValues, minValues, selectionMode },
    scales:
      scales.length > 0
        ? Object.fromEntries(scales)
        : { [NA_SCALE.id]: { ...NA_SCALE, options: mapValues(options ?? {}, toOption) } },
    ...(rules.showHelper && { showHelper: rules.showHelper }),
  }
}

function toOption({ id, display, rules, order }: CategorySpecificOption): CategorySpecificOption {
  return {
    id,
    display,
    ...(rules?.parentValueID && { rules: { parentValueID: rules.parentValueID } }),
    ...(order !== undefined && { order }),
  }
}
