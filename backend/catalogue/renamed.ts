import type { TreeShape } from './CategoryTree'
import { KINDS } from './tables/goods'

/** The keys that can mean the category at a level, the most exact first. */
const keysOf = (names: string[], level: number) => [names.slice(0, level + 1).join(' > '), names[level] ?? '']

const KEYS = new Set(KINDS.flatMap(({ names }) => names.flatMap((_, level) => keysOf(names, level))))

/**
 * The app's own paths with a marketplace's names. A key is a name wherever it stands ("Sneakers") or a path from
 * the top ("Women > Tops"); null means that the marketplace has no such category.
 */
export function renamed(theirs: Record<string, string | null>): TreeShape['pathOf'] {
  const unknown = Object.keys(theirs).find((key) => !KEYS.has(key))
  if (unknown) throw new Error(`The app has no category "${unknown}".`)

  return ({ names }) => {
    const path = names.map((name, level) => {
      const key = keysOf(names, level).find((each) => Object.hasOwn(theirs, each))
      return key ? theirs[key] : name
    })
    return path.every((name) => typeof name === 'string') ? path : undefined
  }
}
