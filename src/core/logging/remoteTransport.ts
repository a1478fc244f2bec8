import { postToService } from '#/core/services/postToService'
import type { LogRecord, TransportFactory } from './createLogger'

const BATCH_DELAY_MS = 1000
const MAX_BATCH_SIZE = 50

/** Posts `{ records }` to the monitoring service, in batches. A batch that cannot be sent is dropped. */
export function remoteTransport({ silent }: { silent: boolean }): TransportFactory {
  return () => {
    const waiting: (LogRecord & { time: number })[] = []
    let timer: ReturnType<typeof setTimeout> | undefined

    function flush() {
      clearTimeout(timer)
      timer = undefined
      postToService('/logs', { records: waiting.splice(0) }).catch(() => undefined)
    }

    return (record) => {
      if (silent) return
      waiting.push({ ...record, time: Date.now() })
      // An exception may be the last thing that the process does.
      if (record.type === 'exception' || waiting.length >= MAX_BATCH_SIZE) flush()
      else timer ??= setTimeout(flush, BATCH_DELAY_MS)
    }
  }
}
