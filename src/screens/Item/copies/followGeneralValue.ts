import { cloneDeep, isEqual } from 'es-toolkit'
import { handleException } from '#/core/errors/handleException'
import { isNothing } from '#/model/emptiness'
import type { OverrideCopy } from '#/model/staticOverrides'

export interface CopiedValues {
  read(path: string): unknown
  write(path: string, value: unknown): void
}

/**
 * `catchUp` brings a copy up to date with its general value. The copy takes the new value
 * if it is empty or still holds what the old one gave; anything else is the seller's own choice.
 * `followed` is that old value for a copy that has one. The general value may have changed since.
 */
export function followGeneralValue(
  generalPath: string,
  { path, map }: OverrideCopy,
  { read, write }: CopiedValues,
  followed: unknown = '',
) {
  if (isNothing(read(path))) followed = ''
  let heldWhenAsked: unknown
  let latest: { general: unknown; done?: Promise<void> } | undefined

  async function follow(general: unknown, isLatest: () => boolean) {
    const isOwnChoice = isNothing(followed) && !isNothing(read(path))
    if (!isOwnChoice && !isEqual(general, followed)) {
      heldWhenAsked ??= cloneDeep(read(path))
      const [before, next] = await Promise.all([map(followed, read), map(general, read)])
      if (!isLatest()) return
      const held = read(path)
      const takesIt = isNothing(held) ? !isNothing(next) : isEqual(held, before) && !isEqual(held, next)
      if (takesIt) write(path, next ?? '')
    }
    // Only with an answer, so a copy goes on following after a look-up that failed or was overtaken.
    followed = general
    heldWhenAsked = undefined
  }

  function catchUp(): Promise<void> | undefined {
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

  /** While an answer is missing that might replace the copy, and the seller has not chosen another. */
  const lag = () =>
    !isNothing(heldWhenAsked) && isEqual(read(path), heldWhenAsked) ? { path, followed } : undefined

  /** Drops the answer that is still to come, so the copy goes on lagging for a save that waits for it. */
  function stop() {
    latest = undefined
  }

  return { catchUp, lag, stop }
}
