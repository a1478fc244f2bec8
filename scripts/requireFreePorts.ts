import { once } from 'node:events'
import { connect } from 'node:net'
import { LOCAL_HOST, ports } from '#/core/settings/localAddress'

/** Fails with this advice while the local back end, or anything else, answers on one of its ports. */
export async function requireFreePorts(advice: string) {
  for (const port of Object.values(ports)) {
    const socket = connect(port, LOCAL_HOST)
    const isTaken = await once(socket, 'connect').then(Boolean, () => false)
    socket.destroy()
    if (isTaken) throw new Error(`Port ${port} is in use. ${advice}`)
  }
}
