import type { OutsideService } from '#/core/settings/outsideServices'
import { postToService } from './postToService'

const BATCH_DELAY_MS = 500
const RETRY_DELAY_MS = 10_000
const MAX_WAITING_RECORDS = 500

export type Outbox = (record: object, options?: { isUrgent?: boolean }) => void

/**
 * Sends records to a service in batches, in their order, as `{ records: [...] }`.
 * The newest ones wait while the service cannot be reached. The sender never hears of a failure.
 */
export function createOutbox(service: OutsideService): Outbox {
  let waiting: string[] = []
  let timer: ReturnType<typeof setTimeout> | undefined
  let isSending = false

  function schedule(delay: number) {
    if (!isSending && waiting.length > 0) timer ??= setTimeout(flush, delay)
  }

  async function flush() {
    clearTimeout(timer)
    timer = undefined
    isSending = true
    const batch = waiting.splice(0)
    // A batch that the service refuses would be refused again, so only an outage keeps it.
    const isOutage = await postToService(service, `{"records":[${batch.join(',')}]}`).then(
      ({ status }) => status >= 500,
      () => true,
    )
    if (isOutage) waiting = [...batch, ...waiting].slice(-MAX_WAITING_RECORDS)
    isSending = false
    schedule(isOutage ? RETRY_DELAY_MS : BATCH_DELAY_MS)
  }

  return (record, { isUrgent } = {}) => {
    if (!service.address) return
    try {
      waiting.push(JSON.stringify({ time: new Date().toISOString(), ...record }))
    } catch {
      return // It contains itself.
    }
    if (waiting.length > MAX_WAITING_RECORDS) waiting.shift()
    if (isUrgent && !isSending) flush()
    else schedule(BATCH_DELAY_MS)
  }
}
