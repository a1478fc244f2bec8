import { createHash } from 'node:crypto'

// Identifiers follow from names, so that those in stored items outlive any new row of the tables.

export const hexId = (...names: string[]) =>
  createHash('sha1').update(names.join('\n')).digest('hex').slice(0, 24)

/** Eight digits. */
export const numericId = (...names: string[]) =>
  String(1e7 + (Number.parseInt(hexId(...names).slice(0, 12), 16) % 9e7))
