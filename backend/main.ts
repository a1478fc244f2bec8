import { once } from 'node:events'
import { serve } from '@hono/node-server'
import { LOCAL_HOST, ports } from '#/core/settings/localAddress'
import type { LocalService } from '#/core/settings/localPorts'
import { Backend } from './Backend'
import { dataFolder } from './dataFolder'
import { servers } from './servers'
import { webExportServer } from './webExportServer'

async function main() {
  const backend = new Backend(dataFolder)
  const webExport = process.env.TRALIX_SERVE
  const wanted = { ...servers, ...(webExport && { app: () => webExportServer(webExport) }) }

  const listeners = Object.entries(wanted).map(([service, server]) =>
    serve({ fetch: server(backend).fetch, hostname: LOCAL_HOST, port: ports[service as LocalService] }),
  )
  await Promise.all(listeners.map((listener) => once(listener, 'listening')))
  process.send?.('ready')
}

process.once('disconnect', () => process.exit())

main().catch((error: unknown) => {
  console.error(error)
  process.exit(1)
})
