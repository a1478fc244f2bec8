import { fieldOf, type HttpError, isHttpError, isValidationError } from '#/core/errors/clientErrors'

const REDACTED = '[redacted]'
const MAX_DEPTH = 8

const SECRET = 'authorization|cookie(?!_?names)|password|token|secret|api[-_]?key|[cx]srf|jwt|dtsg|_session'
const SECRET_NAME = new RegExp(SECRET, 'i')
const SECRETS_IN_TEXT = [
  /(\b(?:Bearer|ApiKey) )[\w.~+/=-]+/g,
  /(\bcookie: )[^\s=]+=.*/gi,
  // A value of a query or a form, and a field of a JSON text.
  new RegExp(`((?:${SECRET})[\\w-]{0,30}=)[^\\s&;"']+`, 'gi'),
  new RegExp(`((?:${SECRET})[\\w-]{0,30}":\\s*")(?:[^"\\\\]|\\\\.)+`, 'gi'),
]

export function redactText(text: string): string {
  return SECRETS_IN_TEXT.reduce((rest, pattern) => rest.replace(pattern, `$1${REDACTED}`), text)
}

type HttpResponse = Pick<HttpError, 'config'> & { status: number }

const isHttpResponse = (value: unknown): value is HttpResponse =>
  typeof fieldOf(value, 'status') === 'number' && !!fieldOf(fieldOf(value, 'config'), 'headers')

const describeRequest = (config: HttpError['config']) => ({
  method: config?.method,
  url: config?.url?.split('?')[0],
})

/** What may be written of one field. It does not look inside the records that it lets pass. */
export function redactField(name: string, value: unknown): unknown {
  if (!value || typeof value === 'boolean' || typeof value === 'number') return value
  if (SECRET_NAME.test(name)) return REDACTED
  if (typeof value === 'string') return redactText(value)
  // Headers and bodies hold credentials under names that nobody can foresee.
  if (isHttpError(value)) {
    const { message, code, config, response } = value
    return { name: value.name, message, code, status: response?.status, ...describeRequest(config) }
  }
  if (isHttpResponse(value)) return { status: value.status, ...describeRequest(value.config) }
  // It carries the refused value, which may be a password.
  if (isValidationError(value)) return { name: value.name, message: value.message, path: value.path }
  return value
}

function redactDeep(name: string, field: unknown, ancestors: unknown[]): unknown {
  const value = redactField(name, field)
  if (typeof value === 'bigint') return String(value)
  if (typeof value !== 'object' || value === null || value instanceof Date) return value
  if (ancestors.includes(value) || ancestors.length >= MAX_DEPTH) return '[…]'

  const path = [...ancestors, value]
  if (Array.isArray(value)) return value.map((entry) => redactDeep('', entry, path))
  const unlisted = value instanceof Error && { name: value.name, message: value.message, stack: value.stack }
  return Object.fromEntries(
    Object.entries({ ...unlisted, ...value }).map(([key, entry]) => [key, redactDeep(key, entry, path)]),
  )
}

/** A copy of a record that can be written as JSON and holds no token, key, cookie or password. */
export function redact(record: object): Record<string, unknown> {
  return { ...(redactDeep('', record, []) as object) }
}
