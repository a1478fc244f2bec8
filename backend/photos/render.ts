import sharp from 'sharp'

export interface Rendition {
  /** The box that the photo is fitted into. */
  width?: number
  height?: number
  /** The photo lies in the middle of a canvas of this size. */
  canvas?: { width: number; height: number }
  /** Of the canvas, and behind what is transparent. */
  background?: string
  /** Left out, a photo with transparency becomes a PNG and any other a JPEG. */
  format?: 'jpg' | 'png'
}

export async function render(original: Uint8Array, wanted: Rendition): Promise<Uint8Array> {
  const { canvas, background = '#fff' } = wanted
  const picture = sharp(original, { autoOrient: true })
  const { hasAlpha, autoOrient: upright } = await picture.metadata()

  const tightest = Math.min(
    Math.min(wanted.width ?? Infinity, canvas?.width ?? Infinity) / upright.width,
    Math.min(wanted.height ?? Infinity, canvas?.height ?? Infinity) / upright.height,
  )
  const scale = Number.isFinite(tightest) ? tightest : 1
  const width = Math.max(1, Math.round(upright.width * scale))
  const height = Math.max(1, Math.round(upright.height * scale))
  picture.resize(width, height, { fit: 'fill' })

  if (canvas) {
    const [left, top] = [Math.floor((canvas.width - width) / 2), Math.floor((canvas.height - height) / 2)]
    picture.extend({
      left,
      top,
      right: canvas.width - width - left,
      bottom: canvas.height - height - top,
      background,
    })
  }

  const format = wanted.format ?? (hasAlpha ? 'png' : 'jpg')
  if (wanted.background || format === 'jpg') picture.flatten({ background })
  return (format === 'png' ? picture.png() : picture.jpeg()).toBuffer()
}
