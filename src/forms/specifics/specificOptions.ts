import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { lookUp } from '#/model/lookUp'
import {
  type CategorySpecific,
  type CategorySpecificOption,
  type CategorySpecificScale,
  NA_SCALE,
} from '#/model/taxonomy/categorySpecifics'

/** By marketplace: the fields that are hidden until their parent field has a value for which they have options. */
const PARENT_FIELDS: Record<string, Record<string, string>> = { ebay: { Grade: 'Professional Grader' } }

type Named = { id: string; display: string }

const toDropdownItem = ({ id, display }: Named): DropdownOption => ({ label: display, value: id })

export const toDropdownOptions = (record: Record<string, Named> = {}) =>
  Object.values(record).map(toDropdownItem)

const hasParents = ({ rules }: CategorySpecificOption) => Boolean(rules?.parentValueID?.length)

/** Where the parents are one text, it stands for every value that it contains. */
const follows = ({ rules }: CategorySpecificOption, value: unknown) =>
  typeof value === 'string' && value !== '' && Boolean(rules?.parentValueID?.includes(value))

export const dependsOnOthers = ({ scales }: CategorySpecific) =>
  Object.values(scales).some(({ options }) => Object.values(options).some(hasParents))

/** A scale's options, without those that belong to other values than the `selectedValues`, if given. */
export function getPropertyOptions(scale: CategorySpecificScale | undefined, selectedValues?: unknown[]) {
  return Object.values(scale?.options ?? {})
    .filter(
      (option) =>
        !selectedValues || !hasParents(option) || selectedValues.some((value) => follows(option, value)),
    )
    .map(toDropdownItem)
}

interface Place {
  marketplaceID: string
  categoryID: string
  /** The keys of the field's group: a parent in the other group hides nothing. */
  specificsList: string[]
}

export function awaitsParent(
  { id, scales }: CategorySpecific,
  { marketplaceID, categoryID, specificsList }: Place,
  selected: Record<string, unknown>,
): boolean {
  const parent = lookUp(lookUp(PARENT_FIELDS, marketplaceID) ?? {}, id)
  const options = Object.values(scales[NA_SCALE.id]?.options ?? {})
  if (!parent || !specificsList.includes(parent) || options.length === 0) return false

  const values = Object.entries(selected)
    .filter(([key]) => key.startsWith(`${categoryID}_`))
    .map(([, value]) => [value].flat()[0])
  return !options.some((option) => values.some((value) => follows(option, value)))
}
