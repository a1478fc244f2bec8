/** Against the button pressed twice: a second call under the same key gets the first one's result. */
export function shareWhileRunning<Result>() {
  const running = new Map<string, Promise<Result>>()

  return (key: string, work: () => Promise<Result>): Promise<Result> => {
    const result = running.get(key) ?? work().finally(() => running.delete(key))
    running.set(key, result)
    return result
  }
}
