import { once } from 'node:events'
import { serve } from '@hono/node-server'
import { LOCAL_HOST, ports } from '#/core/settings/localAddress'
import type { LocalService } from '#/core/settings/localPorts'
import { Backend } from './Backend'
import { dataFolder } from './dataFolder'
import { loadDemoData } from './demo/loadDemoData'
import { keepComputersReporting } from './detection/computer'
import { isFromStranger } from './ownAddresses'
import { type Server, servers } from './servers'
import { SITES } from './sites/sites'
import { webExportServer } from './webExportServer'

const FAREWELL_MS = 20

// Idle connections are left to the client to close: one that was too busy to notice their end would lose a request.
const serverOptions = { keepAliveTimeout: 0 }

function withoutStrangers(server: Server): Server['fetch'] {
  return (request, ...context) =>
    isFromStranger(request)
      ? new Response('It serves the app alone.', { status: 403 })
      : server.fetch(request, ...context)
}

async function main() {
  const stopping = new AbortController()
  const backend = new Backend(dataFolder, SITES, stopping.signal)
  const webExport = process.env.TRALIX_SERVE
  const wanted = { ...servers, ...(webExport && { app: () => webExportServer(webExport) }) }

  const listeners = Object.entries(wanted).map(([service, server]) =>
    serve({
      fetch: withoutStrangers(server(backend)),
      hostname: LOCAL_HOST,
      port: ports[service as LocalService],
      serverOptions,
    }),
  )
  // After the servers are made, so that those who follow commits hear of it, and before the first request.
  loadDemoData(backend)
  keepComputersReporting(backend)
  await Promise.all(listeners.map((listener) => once(listener, 'listening')))

  // Clients that are told of the end come back within a second of the next start.
  function stop() {
    for (const listener of listeners) listener.close()
    stopping.abort()
    setTimeout(() => process.exit(), FAREWELL_MS)
  }
  for (const event of ['SIGINT', 'SIGTERM', 'disconnect']) process.once(event, stop)

  // The parent may have ended while the modules were loading.
  if (process.connected === false) stop()
  else process.send?.('ready')
}

main().catch((error: unknown) => {
  console.error(error)
  process.exit(1)
})
