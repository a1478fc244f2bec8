// Tells an attempt that still runs on this device from one that ended with the app.
const living = new Set<string>()

export async function whileAlive<Result>(attemptID: string, work: () => Promise<Result>): Promise<Result> {
  living.add(attemptID)
  try {
    return await work()
  } finally {
    living.delete(attemptID)
  }
}

export const isAlive = async (attemptID: string) => living.has(attemptID)
