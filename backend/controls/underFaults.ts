import type { ServerResponse } from 'node:http'
import { setTimeout as sleep } from 'node:timers/promises'
import type { Context } from 'hono'
import type { Faults, RequestTarget } from './Faults'

interface Handling {
  faults: Faults
  uid: string
  target: RequestTarget
  act(): Promise<Response>
  /** The server's own form of a refusal. */
  refuse(status: number, message: string): Response
}

/** Answers a seller's request as the fault that a test has switched on demands, or else as usual. */
export async function underFaults(
  c: Context,
  { faults, uid, target, act, refuse }: Handling,
): Promise<Response> {
  const fault = faults.effectOn(uid, target)
  switch (fault?.effect) {
    case undefined:
      return act()
    case 'fail':
      return fault.body
        ? Response.json(fault.body, { status: fault.status })
        : refuse(fault.status, fault.message ?? 'The server could not do that.')
    case 'slow':
      await sleep(fault.ms)
      return act()
    case 'hang':
      await faults.untilCleared(uid)
      return connectionOf(c)?.writable ? act() : new Response()
    case 'dropAnswer':
      await act()
      // After a silent end a browser would send the request again by itself.
      connectionOf(c)?.end('no answer\r\n\r\n')
      return new Response()
  }
}

function connectionOf(c: Context) {
  const outgoing: ServerResponse = c.env.outgoing
  return outgoing.socket
}
