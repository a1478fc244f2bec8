/*
 * Decides whether a document passes a query's filter. Composite filters recurse down to tests of
 * single fields, which are looked up by operator in two tables. The caller supplies read, so this
 * code needs to know nothing of paths or documents, and value comparison is left to the shared
 * sort order.
 */
import { compareValues, includesValue, kindOf } from '../compareValues'
import type { Value } from '../values'

export interface FieldReference {
  fieldPath: string
}

export type Filter =
  | { compositeFilter: { op: 'AND' | 'OR'; filters: Filter[] } }
  | { fieldFilter: { field: FieldReference; op: keyof typeof FIELD_TESTS; value: Value } }
  | { unaryFilter: { field: FieldReference; op: keyof typeof UNARY_TESTS } }

type Test = (value: Value, operand: Value) => boolean

const isNull = (value: Value) => 'nullValue' in value

/** Inequalities match only values of the same kind. */
const ordered =
  (holds: (order: number) => boolean): Test =>
  (value, operand) =>
    kindOf(value) === kindOf(operand) && holds(compareValues(value, operand))

const FIELD_TESTS = {
  EQUAL: ordered((order) => order === 0),
  LESS_THAN: ordered((order) => order < 0),
  LESS_THAN_OR_EQUAL: ordered((order) => order <= 0),
  GREATER_THAN: ordered((order) => order > 0),
  GREATER_THAN_OR_EQUAL: ordered((order) => order >= 0),
  // Unlike the ordered tests this one crosses kinds: the text "5" is not equal to the number 5 and
  // passes. Null never passes.
  NOT_EQUAL: (value, operand) => !isNull(value) && compareValues(value, operand) !== 0,
  IN: (value, operand) => includesValue(operand.arrayValue?.values, value),
  NOT_IN: (value, operand) => !isNull(value) && !includesValue(operand.arrayValue?.values, value),
  ARRAY_CONTAINS: (value, operand) => includesValue(value.arrayValue?.values, operand),
  // One shared element is enough: [1, 2] passes for [2, 3].
  ARRAY_CONTAINS_ANY: (value, operand) =>
    (operand.arrayValue?.values ?? []).some((wanted) => includesValue(value.arrayValue?.values, wanted)),
} satisfies Record<string, Test>

const UNARY_TESTS = {
  IS_NULL: isNull,
  IS_NOT_NULL: (value: Value) => !isNull(value),
  IS_NAN: (value: Value) => value.doubleValue === 'NaN',
  // Values that are no numbers pass as well, except null.
  IS_NOT_NAN: (value: Value) => !isNull(value) && value.doubleValue !== 'NaN',
}

export function passes(filter: Filter, read: (field: FieldReference) => Value | undefined): boolean {
  if ('compositeFilter' in filter) {
    const { op, filters } = filter.compositeFilter
    // An empty AND passes and an empty OR does not, as every and some do on empty lists.
    return filters[op === 'AND' ? 'every' : 'some']((inner) => passes(inner, read))
  }
  if ('unaryFilter' in filter) {
    const value = read(filter.unaryFilter.field)
    return value !== undefined && UNARY_TESTS[filter.unaryFilter.op](value)
  }
  const value = read(filter.fieldFilter.field)
  // A document without the field fails whatever the operator, NOT_EQUAL and NOT_IN included.
  return value !== undefined && FIELD_TESTS[filter.fieldFilter.op](value, filter.fieldFilter.value)
}
