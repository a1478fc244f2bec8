const LONGEST_WAIT_MS = 2000
const WAIT_IN_SAFARI_MS = 500

/** For downloads that can wait until there is nothing to draw. */
export function afterFirstScreen(): Promise<void> {
  return new Promise((resolve) => {
    // Safari has no idle callbacks.
    if (!globalThis.requestIdleCallback) setTimeout(resolve, WAIT_IN_SAFARI_MS)
    else requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT_MS })
  })
}
