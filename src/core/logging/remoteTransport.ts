import { createOutbox } from '#/core/services/createOutbox'
import { outsideServices } from '#/core/settings/outsideServices'
import type { TransportFactory } from './createLogger'

export function remoteTransport({ silent }: { silent: boolean }): TransportFactory {
  return () => {
    const send = createOutbox(outsideServices.logs)
    return (record) => {
      // An exception may be the last thing that the process does.
      if (!silent) send(record, { isUrgent: record.type === 'exception' })
    }
  }
}
