import { parseException } from '#/core/errors/handleException'
import type { AppLogger } from './createLogger'

type Metric = 'usage' | 'success' | 'failure'

const fromMiliToNano = (milliseconds: number) => milliseconds * 1_000_000

/** Records the usage, success and failure of one run of an operation, each at most once. */
export function createMetricTracker(logger: AppLogger, codes: Record<Metric, string>) {
  const recorded = new Set<Metric>()
  let usageCalls = 0
  let startedAt: number | undefined

  function record(metric: Metric, data?: object) {
    if (recorded.has(metric))
      return logger.warn(`Duplicated "${metric}" metric (${usageCalls}) "${codes[metric]}"`)
    recorded.add(metric)
    logger.metric.track(codes[metric], data)
  }

  function recordSuccess(source_path: 'happy_path' | 'handled_error') {
    // Subtracted in milliseconds: nanoseconds since the epoch are too large to be exact.
    const timing = startedAt !== undefined && { duration: fromMiliToNano(Date.now() - startedAt) }
    record('success', { source_path, ...timing })
  }

  return {
    usage() {
      usageCalls += 1
      startedAt ??= Date.now()
      record('usage')
    },
    success: () => recordSuccess('happy_path'),
    /** A failure that alerts nobody was foreseen, and counts as a success of the path that handles it. */
    failure(error?: unknown) {
      if (error && parseException(error, undefined, logger).alertTeam) record('failure')
      else recordSuccess('handled_error')
    },
  }
}
