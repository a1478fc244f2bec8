// An attempt may run in another tab. The browser frees a tab's locks when that is closed.
export const whileAlive = async <Result>(attemptID: string, work: () => Promise<Result>): Promise<Result> =>
  navigator.locks.request(attemptID, work)

export async function isAlive(attemptID: string): Promise<boolean> {
  const { held = [] } = await navigator.locks.query()
  return held.some(({ name }) => name === attemptID)
}
