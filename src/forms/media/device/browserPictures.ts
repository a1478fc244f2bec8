import { JPEG_QUALITY } from './DevicePhotos'

/** Upright, however the camera stored it. */
export async function loadBitmap(uri: string): Promise<ImageBitmap> {
  const response = await fetch(uri)
  return createImageBitmap(await response.blob())
}

/** White, since a JPEG would turn what is transparent black. */
export function whiteCanvas(width: number, height: number): CanvasRenderingContext2D {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const context = canvas.getContext('2d', { willReadFrequently: true })
  if (!context) throw new Error('The browser has no canvas to draw on')
  context.fillStyle = '#fff'
  context.fillRect(0, 0, width, height)
  context.imageSmoothingQuality = 'high'
  return context
}

/** Not `toBlob`, which works only while the page is idle: with tiles moving, uploads stood waiting for it. */
export const saveAsJpeg = ({ canvas }: CanvasRenderingContext2D) =>
  canvas.toDataURL('image/jpeg', JPEG_QUALITY)
