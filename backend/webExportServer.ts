/*
 * Serves an exported web app from a folder. A request tries the gzipped script, then the plain
 * file, and at last `index.html`, so that the app can show the screen itself. Missing bundled
 * files get a 404 before that last step, as a page of HTML would be no use as a script.
 */
import { readFile } from 'node:fs/promises'
import path from 'node:path'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'

/** The bundler names these files after their content. */
const NEVER_CHANGES = /^\/(_expo\/static|assets)\//
const SCRIPTS = '/_expo/static/js/web'

/** The app's browser export. Every address that is no file is a screen. */
export function webExportServer(root: string) {
  // Each script is packed once and kept by name; a missing one is not remembered.
  const packedScripts = new Map<string, Uint8Array<ArrayBuffer>>()

  async function packedScript(name: string) {
    if (!packedScripts.has(name)) {
      const script = await readFile(path.join(root, SCRIPTS, name)).catch(() => undefined)
      if (script) packedScripts.set(name, await promisify(gzip)(script))
    }
    return packedScripts.get(name)
  }

  return new Hono()
    .use(async (c, next) => {
      // The headers wait for the response because a 404 under `/assets/` must not be cached for a
      // year.
      await next()
      const isLasting = c.res.ok && NEVER_CHANGES.test(c.req.path)
      c.header('Cache-Control', isLasting ? 'public, max-age=31536000, immutable' : 'no-cache')
      c.header('Vary', 'Accept-Encoding')
    })
    .get(`${SCRIPTS}/:name{[\\w-]+\\.js}`, async (c, next) => {
      const packed =
        c.req.header('Accept-Encoding')?.includes('gzip') && (await packedScript(c.req.param('name')))
      // Clients without gzip and unknown names go on to the plain files.
      if (!packed) return next()
      return c.body(packed, 200, {
        'Content-Type': 'text/javascript; charset=utf-8',
        'Content-Encoding': 'gzip',
      })
    })
    .use(serveStatic({ root }))
    .use(async (c, next) => (NEVER_CHANGES.test(c.req.path) ? c.notFound() : next()))
    .use(serveStatic({ root, path: 'index.html' }))
}
