const WRITE_TIME_LIMIT_MS = 15_000

export class WriteTimeoutError extends Error {
  constructor() {
    // `handleException` knows a time-out by this text.
    super('The request timed out')
  }
}

/**
 * Every awaited document write goes through here: offline, the client neither fails a write nor ends it.
 * Past the limit the caller gets a network failure, while the write stays queued.
 */
export function awaitWrite<Result>(write: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new WriteTimeoutError()), WRITE_TIME_LIMIT_MS)
    write.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}
