import { getLocalUserId } from '#/core/session/localSession'
import type { OutsideService } from '#/core/settings/outsideServices'
import { createOutbox } from './createOutbox'

/** Reports calls to a service as records of the seller who is signed in at that moment. */
export function createReporter(service: OutsideService) {
  const send = createOutbox(service)
  return (type: string, details?: object) => send({ type, userId: getLocalUserId(), ...details })
}
