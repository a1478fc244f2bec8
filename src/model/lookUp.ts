/** A table's entry under a key that comes from stored data: any text, even "constructor", or none. */
export function lookUp<Value>(
  table: Readonly<Partial<Record<string, Value>>>,
  key: string | number | null | undefined,
): Value | undefined {
  return key != null && Object.hasOwn(table, key) ? table[key] : undefined
}
