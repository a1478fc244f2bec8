const isObject = (value: unknown) => typeof value === 'object' && value !== null

/** The dotted paths of the leaves that hold a value. `isBranch` says what is descended into. */
export function flattenKeys(
  record: object,
  isBranch: (value: unknown, key: string) => boolean = isObject,
): string[] {
  return Object.entries(record).flatMap(([key, value]) => {
    if (value === undefined || value === null || Number.isNaN(value)) return []
    return isBranch(value, key) ? flattenKeys(value, isBranch).map((path) => `${key}.${path}`) : [key]
  })
}
