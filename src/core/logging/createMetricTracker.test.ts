/*
 * Takes one tracker through repeated calls and both kinds of failure, and reads the outcome from
 * the recorded logs.
 */
import { Logger } from '#/core/context/Logger'
import { TralixError } from '#/core/errors/TralixError'
import { createMetricTracker } from './createMetricTracker'
import { recordLogs } from './recordLogs.testing'

test('a foreseen failure counts as a success, a bug as a failure, and nothing counts twice', () => {
  // Fake timers also hold the clock still, so the duration is exactly 3 ms, or 3,000,000 ns.
  jest.useFakeTimers()
  // Must come before `Logger()` is called below, since it binds the logger that records.
  const logs = recordLogs()
  const tracker = createMetricTracker(Logger(), { usage: 'U', success: 'S', failure: 'F' })

  tracker.usage()
  jest.advanceTimersByTime(3)
  tracker.usage()
  tracker.failure(new TralixError('Log in first'))
  tracker.success()
  tracker.failure(new Error('Bug'))

  expect(logs.map(({ ctx, message }) => ctx?.tralixMetrics ?? message)).toEqual([
    { code: 'U' },
    'Duplicated "usage" metric (2) "U"',
    { code: 'S', source_path: 'handled_error', duration: 3_000_000 },
    'Duplicated "success" metric (2) "S"',
    { code: 'F' },
  ])
})
