/*
 * Implements photo access for the browser. A hidden file input supplies the files, each is loaded
 * once to learn its size, and a canvas makes the JPEG. Pictures travel between the steps as URLs,
 * which `fetch` can read back.
 */
import { loadBitmap, saveAsJpeg, whiteCanvas } from './browserPictures'
import type { DevicePhotos, PickedImage, PickOptions } from './DevicePhotos'

// Expo's picker gives up on the whole choice when one of the files is no picture.
function chooseFiles({ source, maxFiles }: PickOptions): Promise<File[] | undefined> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept: 'image/*', multiple: maxFiles > 1, hidden: true })
  if (source === 'camera') input.setAttribute('capture', 'environment')
  document.body.append(input)

  // `multiple` sets no maximum, so the list is cut here: with `maxFiles` 4, the first four of
  // seven files remain. The input is removed after a choice and after a cancel.
  return new Promise<File[] | undefined>((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])].slice(0, maxFiles))
    input.oncancel = () => resolve(undefined)
    input.click()
  }).finally(() => input.remove())
}

/**
 * It never rejects: a file that does not load as an image resolves without width and height, so
 * the other chosen files still come through.
 */
function describe(file: File): Promise<PickedImage> {
  const known = { path: URL.createObjectURL(file), mime: file.type, filename: file.name }
  return new Promise((resolve) => {
    const image = new Image()
    image.onload = () => resolve({ ...known, width: image.naturalWidth, height: image.naturalHeight })
    image.onerror = () => resolve(known)
    image.src = known.path
  })
}

export const photoAccess: DevicePhotos = {
  async pick(options) {
    const files = await chooseFiles(options)
    return files && Promise.all(files.map(describe))
  },

  async toJpeg(uri, maxSide) {
    const bitmap = await loadBitmap(uri)
    // A photo of 4000 by 3000 with a `maxSide` of 2000 gets scale 0.5 and becomes 2000 by 1500.
    // The cap of 1 keeps small photos from being enlarged.
    const scale = Math.min(1, maxSide / Math.max(bitmap.width, bitmap.height))
    // At least 1, because a very narrow picture could otherwise round to a side of 0.
    const scaled = (side: number) => Math.max(1, Math.round(side * scale))
    const context = whiteCanvas(scaled(bitmap.width), scaled(bitmap.height))
    context.drawImage(bitmap, 0, 0, context.canvas.width, context.canvas.height)
    bitmap.close()
    return saveAsJpeg(context)
  },

  async appendToForm(form, part, { uri, name, type }) {
    // A browser's form data needs the bytes themselves, not a reference to a file.
    const response = await fetch(uri)
    form.append(part, new File([await response.blob()], name, { type }))
  },
}
