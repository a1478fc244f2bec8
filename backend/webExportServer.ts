import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'

/** The app's browser export. Every address that is no file is a screen. */
export function webExportServer(root: string) {
  return new Hono().use(serveStatic({ root })).use(serveStatic({ root, path: 'index.html' }))
}
