import { chunk } from 'es-toolkit/array'
import { WebApiError } from '../webApi/WebApiError'
import { parameters, parseJSON, refusal } from './readRequest'
import type { Snapshot } from './Snapshot'
import { search } from './search'

/** A header could name another index. */
const HEADER = parameters({})

/** Answers lines that hold a header and a body in turn. A search that is refused leaves the others answered. */
export function multiSearch(text: string, snapshot: Snapshot) {
  const lines = text.split('\n')
  if (lines.pop() !== '') throw refusal('its last line does not end')
  if (lines.length === 0 || lines.length % 2 > 0) throw refusal('its lines are not pairs of header and body')

  const responses = chunk(lines.map(parseJSON), 2).map(([header, body]) => {
    HEADER.validateSync(header)
    try {
      return { ...search(body, snapshot), status: 200 }
    } catch (error) {
      const { message, httpCode } = WebApiError.from(error)
      return { error: { reason: message }, status: httpCode }
    }
  })
  return { responses }
}
