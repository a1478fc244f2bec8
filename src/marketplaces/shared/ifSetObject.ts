import set from 'es-toolkit/compat/set'

/** A setter that writes a value at a dotted path of the target, provided that its condition holds. */
export function ifSetObject(target: object) {
  return (condition: unknown, { path, value }: { path: string; value: unknown }): void => {
    if (condition) set(target, path, value)
  }
}
