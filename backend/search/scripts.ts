/*
 * Gives each row a list of sort values for a script by searching its source text for the fields it
 * reads. Those fields choose between two fixed calculations, and any other script is refused. The
 * result goes through the snapshot's keep under a key that holds the source.
 */
import { string } from 'yup'
import { parameters, refusal } from './readRequest'
import type { Snapshot, Value } from './Snapshot'

const SCRIPT = parameters({ source: string().required(), lang: string().oneOf(['painless']).required() })

const TITLE = 'item.title.keyword'

/** Scripts are not run. The app's two are known by the fields that they read, and their values given by row. */
export function scriptValues(script: unknown, snapshot: Snapshot): Value[][] {
  const { source } = SCRIPT.validateSync(script)
  return snapshot.keep(`script ${source}`, () => {
    const fields = [...new Set(source.match(/(?<=doc\[')[^']+/g))]
    if (fields.join() === TITLE && source.includes('replaceAll')) return bareTitles(snapshot)
    if (fields.length > 0 && fields.every((field) => field.endsWith('.date_sold')))
      return latestOf(fields, snapshot)
    throw refusal('unknown script')
  })
}

const bareTitles = (snapshot: Snapshot) =>
  snapshot.values(TITLE).map((titles) => titles.map((title) => String(title).replace(/[./' -]/g, '')))

function latestOf(fields: string[], snapshot: Snapshot) {
  const columns = fields.map((field) => snapshot.numbers(field))
  // The leading 0 gives a row without dates the value 0 instead of -Infinity.
  return snapshot.documents.map((_, row) => [Math.max(0, ...columns.flatMap((dates) => dates[row] ?? []))])
}
