import { cloneDeep, isEqual } from 'es-toolkit'
import { handleException } from '#/core/errors/handleException'
import { isZeroOrEmpty } from '#/model/emptiness'
import type { OverrideCopy } from '#/model/staticOverrides'

export interface CopiedValues {
  read(path: string): unknown
  write(path: string, value: unknown): void
}

/** Unlike `isEmptyCustom`, which would take a marketplace's numeric code for no choice at all. */
function isNothing(value: unknown): boolean {
  if (typeof value === 'object' && value !== null) return Object.values(value).every(isNothing)
  return typeof value === 'number' ? value === 0 : isZeroOrEmpty(value)
}

/**
 * Gives the function that brings a copy up to date with its general value. The copy takes the new value
 * if it is empty or still holds what the old one gave; anything else is the seller's own choice.
 */
export function followGeneralValue(
  generalPath: string,
  { path, map }: OverrideCopy,
  { read, write }: CopiedValues,
) {
  // Moves on only with an answer, so a copy goes on following after a look-up that failed or was overtaken.
  let followed: unknown = ''
  let latest: { general: unknown; done?: Promise<void> } | undefined

  async function follow(general: unknown, isLatest: () => boolean) {
    const isOwnChoice = isNothing(followed) && !isNothing(read(path))
    if (!isOwnChoice && !isEqual(general, followed)) {
      const [before, next] = await Promise.all([map(followed, read), map(general, read)])
      if (!isLatest()) return
      const held = read(path)
      const takesIt = isNothing(held) ? !isNothing(next) : isEqual(held, before) && !isEqual(held, next)
      if (takesIt) write(path, next ?? '')
    }
    followed = general
  }

  return function catchUp(): Promise<void> | undefined {
    const general = cloneDeep(read(generalPath) ?? '')
    if (latest && isEqual(general, latest.general)) return latest.done

    const run: typeof latest = { general }
    const isLatest = () => latest === run
    latest = run
    run.done = follow(general, isLatest).catch((error) => {
      handleException(error)
      if (isLatest()) latest = undefined
    })
    return run.done
  }
}
