import { string } from 'yup'
import { anyRecord, onlyEntry, parameters } from './readRequest'
import type { Snapshot, Value } from './Snapshot'
import { scriptValues } from './scripts'

const order = string().oneOf(['asc', 'desc']).required()
const BY_FIELD = parameters({ order })
const BY_SCRIPT = parameters({ order, type: string().oneOf(['number']).required(), script: anyRecord })

export const compareValues = (a: Value, b: Value) => (a < b ? -1 : Number(a > b))

/** Every row in the order of the sort, so that a query only has to pick its matches out. */
export function sortedRows(sort: unknown[], snapshot: Snapshot): number[] {
  return snapshot.keep(`sort ${JSON.stringify(sort)}`, () => {
    const comparers = sort.map((entry) => comparerOf(entry, snapshot))
    return [...snapshot.documents.keys()].sort((a, b) =>
      comparers.reduce((result, compare) => result || compare(a, b), 0),
    )
  })
}

function readEntry(entry: unknown, snapshot: Snapshot) {
  const [field, given] = onlyEntry(entry)
  if (field !== '_script') return { ...BY_FIELD.validateSync(given), column: snapshot.values(field) }
  const { order, script } = BY_SCRIPT.validateSync(given)
  return { order, column: scriptValues(script, snapshot) }
}

/** Of several values the one that comes first counts. Rows without a value come last in both directions. */
function comparerOf(entry: unknown, snapshot: Snapshot) {
  const { order, column } = readEntry(entry, snapshot)
  const compare = (a: Value, b: Value) => (order === 'asc' ? compareValues(a, b) : compareValues(b, a))
  const keys = column.map((values) => values.map(caseBlind).sort(compare)[0])

  return (rowA: number, rowB: number) => {
    const [a, b] = [keys[rowA], keys[rowB]]
    if (a === undefined || b === undefined) return Number(a === undefined) - Number(b === undefined)
    return compare(a, b)
  }
}

const caseBlind = (value: Value) => (typeof value === 'string' ? value.toLowerCase() : value)
