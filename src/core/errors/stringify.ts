import { redactField, redactText } from '#/core/logging/redact'

function withoutSecrets(this: Record<string, unknown>, name: string, json: unknown) {
  // `json` has been through `toJSON`, which hides what kind of value it was.
  const value = this[name]
  const safe = redactField(name, value)
  return safe === value ? json : safe
}

/** A thrown value as text and as JSON, without secrets; the empty text when it cannot be written. */
export function stringify(value: unknown): string {
  try {
    return `${redactText(String(value ?? ''))} - ${JSON.stringify(value, withoutSecrets, 2)}`
  } catch {
    return ''
  }
}
