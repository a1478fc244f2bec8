import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { LOCAL_HOST, ports } from '#/core/settings/localAddress'

const webExport = process.env.TRALIX_SERVE
if (webExport) {
  const app = new Hono()
    .use(serveStatic({ root: webExport }))
    .use(serveStatic({ root: webExport, path: 'index.html' }))
  serve({ fetch: app.fetch, hostname: LOCAL_HOST, port: ports.app }, () => process.send?.('ready'))
} else {
  process.send?.('ready')
}
