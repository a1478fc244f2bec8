import { Hono } from 'hono'
import { lookUp } from '#/model/lookUp'
import type { Backend } from '../Backend'
import { decodeValues, encodeValues } from './controlProtocol'
import { createControls } from './createControls'

export function controlRoutes(backend: Backend) {
  const controls = createControls(backend)
  return new Hono()
    .all('/:name', async (c) => {
      // A browser names its page's origin on every POST, so no page gets past this, whatever host it claims.
      if (c.req.method !== 'POST' || c.req.header('Origin') !== undefined) {
        return c.text('The controls are for tests, not for pages.', 403)
      }
      const control = lookUp(controls, c.req.param('name'))
      if (!control) return c.text('There is no such control.', 404)
      const result = await Reflect.apply(control, controls, decodeValues(await c.req.text()))
      return c.text(encodeValues([result]))
    })
    .onError((error, c) => c.text(error.message, 500))
}
