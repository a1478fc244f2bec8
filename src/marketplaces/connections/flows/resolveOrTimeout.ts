type Wait<Value> = Promise<Value> | { promise: Promise<Value>; cleanup(): void }

export class TimedOutError extends Error {
  constructor() {
    super('Timed out')
  }
}

/** Settles as the started wait does, unless the time runs out first. Either way it cleans up at once. */
export async function resolveOrTimeout<Value>(
  start: () => Wait<Value>,
  milliseconds: number,
): Promise<Value> {
  const wait = start()
  const { promise, cleanup } = 'promise' in wait ? wait : { promise: wait, cleanup: undefined }
  let timer: ReturnType<typeof setTimeout> | undefined
  const timeOut = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new TimedOutError()), milliseconds)
  })
  try {
    return await Promise.race([promise, timeOut])
  } finally {
    clearTimeout(timer)
    cleanup?.()
  }
}
