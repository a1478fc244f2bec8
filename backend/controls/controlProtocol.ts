import { fromFields, toFields } from '../firebase/documents/values'

/** On the web API's port: `POST {CONTROLS_PATH}/{name}` with the arguments; the answer is the result. */
export const CONTROLS_PATH = '/__controls'

/** In the form of a document's fields, which keeps dates as JSON does not. */
export function encodeValues(values: unknown[]): string {
  return JSON.stringify(toFields({ ...values }))
}

export function decodeValues(text: string): unknown[] {
  return Object.assign([], fromFields(JSON.parse(text)))
}
