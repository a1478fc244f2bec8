/*
 * Records a Chromium trace while the given work runs, and picks the longest `RunTask` event on a
 * renderer's main thread. An empty result throws, since the maximum of nothing would be minus
 * infinity and pass any aim.
 */
import type { Page } from '@playwright/test'

export const LONG_TASK_MS = 50

type TraceEvent = { name: string; pid: number; tid: number; dur?: number; args?: { name?: string } }

/** The longest that the page's main thread was busy at a stretch during the work, in milliseconds. */
export async function longestTask(page: Page, work: () => Promise<void>): Promise<number> {
  const browser = page.context().browser()
  await browser?.startTracing(page, { categories: ['disabled-by-default-devtools.timeline'] })
  await work()
  const events: TraceEvent[] = JSON.parse(String(await browser?.stopTracing())).traceEvents
  // Thread ids can repeat between processes, so the process id belongs to the key.
  const threadOf = ({ pid, tid }: TraceEvent) => `${pid}/${tid}`
  const mainThreads = events.filter(({ args }) => args?.name === 'CrRendererMain').map(threadOf)
  const tasks = events.filter((event) => event.name === 'RunTask' && mainThreads.includes(threadOf(event)))
  if (tasks.length === 0) throw new Error('The trace holds no task of the page')
  // Trace durations are in microseconds: 62,500 becomes 62.5 ms.
  return Math.max(...tasks.map(({ dur = 0 }) => dur / 1000))
}
