import { retry } from 'es-toolkit/function/retry'

const FIRST_PAUSE_MS = 1000

/** Tries again after every failure; the pauses double, and are randomised so that phones don't come back at once. */
export function retryWithBackOff<Result>(attempt: () => Promise<Result>, retries: number): Promise<Result> {
  return retry(attempt, {
    retries,
    delay: (failures) => FIRST_PAUSE_MS * 2 ** failures * (1 + Math.random()),
  })
}
