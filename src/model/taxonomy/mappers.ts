import { lookUp } from '../lookUp'
import { categoriesMap } from './categoriesMap'
import { colorsMap } from './colorsMap'
import type { ConditionId } from './conditions/conditionIds'
import { type ConditionCells, conditionMap, conditionReverse } from './conditions/conditionMap'

// Throughout, the empty text stands for "no value on that marketplace".

type Key = string | null | undefined
type Table<Cell> = Readonly<Record<string, Readonly<Partial<Record<string, Cell>>>>>

/** One of our own identifiers, not yet mapped to a marketplace: no marketplace's value begins like this. */
export const isTaxonomyId = (value: unknown): value is `t_${string}` =>
  typeof value === 'string' && value.startsWith('t_')

export function mapper<Cell>(table: Table<Cell>, id: Key, marketplace: Key): Cell | '' {
  return lookUp(lookUp(table, id) ?? {}, marketplace) ?? ''
}

/** The last identifier whose cell equals the value, whatever its letter case. */
export function reverseMapper(table: Table<string>, value: unknown, marketplace: Key): string {
  if (typeof value !== 'string' || value === '') return ''
  const wanted = value.toLowerCase()
  return Object.keys(table).findLast((id) => mapper(table, id, marketplace).toLowerCase() === wanted) ?? ''
}

type ConditionCell = NonNullable<ConditionCells[keyof ConditionCells]>

/** A number on Vinted, a list of slugs on Whatnot, a text elsewhere. */
type MappedCondition<Id extends string> =
  | ''
  | (string extends Id
      ? ConditionCell
      : Id extends keyof ConditionCells
        ? NonNullable<ConditionCells[Id]>
        : never)

type NumberAsText<Value> = Value extends number ? string : Value

export function conditionMapper<Id extends string>(marketplace: Id) {
  return (condition: Key) =>
    mapper<ConditionCell>(conditionMap, condition, marketplace) as MappedCondition<Id>
}

export function conditionMapperAsString<Id extends string>(marketplace: Id) {
  return (condition: Key) => {
    const cell = conditionMapper(marketplace)(condition)
    return (typeof cell === 'number' ? String(cell) : cell) as NumberAsText<MappedCondition<Id>>
  }
}

export function conditionReverseMapper(marketplace: string) {
  return (value: Key | number): ConditionId | '' =>
    lookUp(lookUp(conditionReverse, marketplace) ?? {}, value) ?? ''
}

export const colorsMapper = (marketplace: string) => (color: Key) =>
  mapper<string>(colorsMap, color, marketplace)

export const colorsReverseMapper = (marketplace: string) => (value: unknown) =>
  reverseMapper(colorsMap, value, marketplace)

export const categoriesMapper = (marketplace: string) => (category: Key) =>
  mapper(categoriesMap, category, marketplace)

export const categoriesReverseMapper = (marketplace: string) => (value: unknown) =>
  reverseMapper(categoriesMap, value, marketplace)
