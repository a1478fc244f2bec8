/*
 * Draws the edited picture in the browser by working on canvas pixels. The preview and the saved
 * file go through the same draw function and differ only in size, so the crop and colours agree.
 */
import { chunk } from 'es-toolkit'
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { unlessStale } from '#/core/hooks/unlessStale'
import { loadBitmap, saveAsJpeg, whiteCanvas } from '#/forms/media/device/browserPictures'
import type { EditedPictureProps } from './EditedPictureProps'
import { colorMatrixOf, cropOf, type PhotoEdits, resultSide } from './photoEdits'

function applyMatrix(pixels: Uint8ClampedArray, matrix: number[]) {
  // Each new channel mixes the three old ones. Without the copy, green would be worked out from
  // the new red.
  const before = pixels.slice()
  for (const [channel, [red = 0, green = 0, blue = 0, , offset = 0]] of chunk(matrix, 5)
    .slice(0, 3)
    .entries()) {
    for (let at = 0; at < pixels.length; at += 4) {
      // Offsets are shares of 1, hence the 255. With contrast at its maximum the factor is 1.5 and
      // the offset -0.25, so a grey of 200 becomes 236. The clamped array holds results within 0
      // to 255.
      pixels[at + channel] =
        red * (before[at] ?? 0) + green * (before[at + 1] ?? 0) + blue * (before[at + 2] ?? 0) + offset * 255
    }
  }
}

function draw(bitmap: ImageBitmap, edits: PhotoEdits, side: number) {
  const context = whiteCanvas(side, side)
  const crop = cropOf(edits, bitmap)
  context.drawImage(bitmap, crop.x, crop.y, crop.side, crop.side, 0, 0, side, side)
  const image = context.getImageData(0, 0, side, side)
  applyMatrix(image.data, colorMatrixOf(edits))
  context.putImageData(image, 0, 0)
  return context
}

export function EditedPicture({ picture, edits, side, onError, ref }: EditedPictureProps) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const [bitmap, setBitmap] = useState<ImageBitmap>()
  // Keeps onError out of the effect's dependencies, so a new callback does not load the picture
  // again.
  const fail = useEffectEvent(onError)
  const pixels = Math.round(side * Math.min(devicePixelRatio, 2))

  useEffect(() => unlessStale(loadBitmap(picture.uri), setBitmap, (error) => fail(error)), [picture.uri])

  useEffect(() => {
    if (bitmap) canvas.current?.getContext('2d')?.drawImage(draw(bitmap, edits, pixels).canvas, 0, 0)
  }, [bitmap, edits, pixels])

  useImperativeHandle(ref, () => ({
    // The picture is loaded here if saving comes before the preview has its bitmap.
    save: async () => saveAsJpeg(draw(bitmap ?? (await loadBitmap(picture.uri)), edits, resultSide(picture))),
  }))

  return <canvas ref={canvas} width={pixels} height={pixels} style={{ width: side, height: side }} />
}
