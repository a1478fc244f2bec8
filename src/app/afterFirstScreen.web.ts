const LONGEST_WAIT_MS = 500

/** For downloads that can wait until there is nothing to draw. */
export function afterFirstScreen(): Promise<void> {
  return new Promise((resolve) => {
    // Safari has no idle callbacks.
    globalThis.requestIdleCallback?.(() => resolve())
    setTimeout(resolve, LONGEST_WAIT_MS)
  })
}
