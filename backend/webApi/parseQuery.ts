/**
 * Turns flat query parameters into nested records and lists. Each name is split into a path, and
 * toRecord and toValue then call each other, one path part deeper each time, until a single value
 * with no path is left.
 */
type QueryValue = string | QueryValue[] | Query

export interface Query {
  [name: string]: QueryValue | undefined
}

interface Entry {
  path: string[]
  value: string
}

/** Reads the bracket form: `ids[0]=a&ids[1]=b&page[size]=5` gives `{ ids: ['a', 'b'], page: { size: '5' } }`. */
export function parseQuery(parameters: URLSearchParams): Query {
  const entries = [...parameters].map(([name, value]) => ({
    path: name.replaceAll(']', '').split('['),
    value,
  }))
  return toRecord(entries)
}

function toRecord(entries: Entry[]): Query {
  const groups = Map.groupBy(entries, ({ path }) => path[0])
  return Object.fromEntries(
    [...groups].map(([name, group]) => [
      name,
      toValue(group.map(({ path, value }) => ({ path: path.slice(1), value }))),
    ]),
  )
}

function toValue(entries: Entry[]): QueryValue {
  const [first] = entries
  if (first && entries.length === 1 && first.path.length === 0) return first.value
  // `ids=a&ids=b` and `ids[]=a&ids[]=b` are lists too.
  if (entries.every(({ path }) => !path[0])) return entries.map(({ value }) => value)
  const record = toRecord(entries)
  // Names that are all digits make a list. Objects put such keys in ascending order, so
  // `ids[1]=b&ids[0]=a` still gives `['a', 'b']`, and gaps close up.
  const isList = Object.keys(record).every((name) => /^\d+$/.test(name))
  return isList ? Object.values(record).filter((value) => value !== undefined) : record
}
