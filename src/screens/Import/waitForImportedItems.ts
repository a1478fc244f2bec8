import { delay } from 'es-toolkit/promise/delay'

const FIRST_PAUSE_MS = 2000
const LONGEST_PAUSE_MS = 10_000
const PATIENCE_MS = 120_000

/** Imported items take a while to become searchable. False when they are still not there after two minutes. */
export function waitForImportedItems(
  countItems: () => Promise<number | undefined>,
  signal: AbortSignal,
): Promise<boolean> {
  const deadline = Date.now() + PATIENCE_MS

  async function poll(pause: number): Promise<boolean> {
    await delay(pause, { signal })
    if (await countItems()) return true
    return Date.now() < deadline && poll(Math.min(pause * 2, LONGEST_PAUSE_MS))
  }

  // A search that hangs must not keep the seller waiting beyond the deadline.
  return Promise.race([poll(FIRST_PAUSE_MS), delay(PATIENCE_MS, { signal }).then(() => false)])
}
