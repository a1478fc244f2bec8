import { JPEG_QUALITY } from './DevicePhotos'

/** Upright, however the camera stored it. */
export async function loadBitmap(uri: string): Promise<ImageBitmap> {
  const response = await fetch(uri)
  return createImageBitmap(await response.blob())
}

/** White, since a JPEG would turn what is transparent black. */
export function whiteCanvas(width: number, height: number): OffscreenCanvasRenderingContext2D {
  const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })
  if (!context) throw new Error('The browser has no canvas to draw on')
  context.fillStyle = '#fff'
  context.fillRect(0, 0, width, height)
  context.imageSmoothingQuality = 'high'
  return context
}

/** The address of a new file with what the canvas shows. */
export async function saveAsJpeg({ canvas }: OffscreenCanvasRenderingContext2D): Promise<string> {
  return URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg', quality: JPEG_QUALITY }))
}
