const isTextOrNumber = (value: unknown) => typeof value === 'string' || typeof value === 'number'

/** Trimmed, distinct tags from a list or from a text with commas. */
export function normalizeTags(value: unknown): string[] {
  const entries: unknown[] = Array.isArray(value)
    ? value
    : isTextOrNumber(value)
      ? String(value).split(',')
      : []
  const tags = entries.filter((entry) => entry && isTextOrNumber(entry)).map((entry) => String(entry).trim())
  return [...new Set(tags.filter(Boolean))]
}

/** The keys that type the tags into a marketplace's tag field. */
export function tagsWithEnterCommand(tags: readonly string[]): string {
  const keys = tags
    .map((tag) => tag.trim())
    .filter(Boolean)
    .join(',')
    .replaceAll(',', '{enter}')
  return keys.endsWith('{enter}') ? keys : `${keys}{enter}`
}
