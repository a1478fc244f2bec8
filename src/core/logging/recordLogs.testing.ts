import { sharedContext, sharedTypes } from '#/core/context/sharedContext'
import { createLogger, type LogRecord } from './createLogger'

/** For tests: from now on, whatever is logged through `Logger()` is added to the returned list. */
export function recordLogs(): LogRecord[] {
  const records: LogRecord[] = []
  const transports = [() => (record: LogRecord) => void records.push(record)]
  sharedContext.bind.value(sharedTypes.Logger, createLogger({ transports }, {}))
  return records
}
