import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { etag } from 'hono/etag'
import { number, object, string, ValidationError } from 'yup'
import { lookUp } from '#/model/lookUp'
import type { Backend } from '../Backend'
import type { Rendition } from './render'
import { staticFiles } from './staticFiles'

const side = number().integer().min(1).max(4096)

const querySchema = object({
  width: side,
  height: side,
  canvas: string(),
  'bg-color': string().matches(/^([\da-f]{3}){1,2}$/i),
  format: string().oneOf(['jpg', 'png'] as const),
})

const PNG_FIRST_BYTE = 0x89

/** Photos by size, and static files. Like the image server that it stands for, it asks for no token. */
export function photosServer({ photos }: Backend) {
  // Open to all in every answer: a browser hands a script the copy that it cached for a picture on the page.
  return new Hono()
    .use(cors(), etag())
    .get('/statics/:path{.+}', (c) => {
      const content = lookUp(staticFiles, c.req.param('path'))
      return content ? c.json(content) : c.notFound()
    })
    .get('/:id{.+}', async (c) => {
      const bytes = await photos.rendition(c.req.param('id'), readRendition(c.req.query()))
      if (!bytes) return c.notFound()
      return c.body(new Uint8Array(bytes), 200, {
        'Content-Type': bytes[0] === PNG_FIRST_BYTE ? 'image/png' : 'image/jpeg',
        'Cache-Control': 'no-cache',
      })
    })
    .onError((error, c) => c.text(error.message, ValidationError.isError(error) ? 400 : 500))
}

export function readRendition(query: Record<string, string>): Rendition {
  const { width, height, canvas, 'bg-color': colour, format } = querySchema.validateSync(query)
  const canvasSide = (index: number) =>
    side.required().label('canvas').validateSync(canvas?.split(',')[index])
  return {
    width,
    height,
    canvas: canvas ? { width: canvasSide(0), height: canvasSide(1) } : undefined,
    background: colour && `#${colour}`,
    format,
  }
}
