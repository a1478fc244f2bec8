import { randomStr } from './randomStr'

const hex = (length: number) => randomStr(length, '0123456789abcdef')

/** A version-4 UUID. Like `randomStr` it is for identifiers, never for secrets. */
export function randomUUID(): string {
  return `${hex(8)}-${hex(4)}-4${hex(3)}-${randomStr(1, '89ab')}${hex(3)}-${hex(12)}`
}
