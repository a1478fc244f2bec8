/*
 * Sends requests to the photo server over a temporary backend and decodes what comes back. The
 * helper look puts type, size and two sampled colours in one string, so one comparison covers the
 * scaling, the canvas and the format together.
 */
import sharp from 'sharp'
import { getStaticURLV3 } from '#/model/images/imageURLs'
import { temporaryBackend } from '../temporaryBackend.testing'
import { photosServer } from './photosServer'

const { backend } = temporaryBackend()
const server = photosServer(backend)

const plain = (background: string) => sharp({ create: { width: 400, height: 200, channels: 4, background } })

/** Size and type, and the colours in the middle of the left edge and of the picture. */
async function look(address: string) {
  const response = await server.request(address)
  const { data, info } = await sharp(await response.bytes())
    .raw()
    .toBuffer({ resolveWithObject: true })
  // Each channel is rounded to f or 0, since JPEG shifts colours a little: 254, 0, 0 still reads
  // f00.
  const colourAt = (x: number) => {
    const start = (Math.floor(info.height / 2) * info.width + x) * info.channels
    return [...data.subarray(start, start + 3)].map((channel) => (channel > 127 ? 'f' : '0')).join('')
  }
  return `${response.headers.get('Content-Type')} ${info.width}x${info.height} ${colourAt(0)} ${colourAt(info.width / 2)}`
}

test('a photo comes upright, in the size and on the canvas that its address asks for', async () => {
  // Taken with the phone held upright: stored lying, with a note to turn it.
  const id = backend.photos.store(await plain('red').withMetadata({ orientation: 6 }).jpeg().toBuffer())

  // Upright, the photo is 200x400. At a height of 150 it is 75 wide, so the left edge shows the
  // white canvas.
  expect(await look(getStaticURLV3(id))).toBe('image/jpeg 150x150 fff f00')
  expect(await look(getStaticURLV3(id, 800, 'lg', false, 'png'))).toBe('image/png 400x800 f00 f00')
  expect(await look(`/${id}?date=1`)).toBe('image/jpeg 200x400 f00 f00')

  // The same id now holds a transparent picture, so the kept renditions of the red one must not
  // come back.
  backend.photos.store(await plain('#0000').png().toBuffer(), id)
  expect(await look(getStaticURLV3(id))).toBe('image/png 150x150 fff fff')
  expect(await look(getStaticURLV3(id, 800, 'lg', false, 'jpg'))).toBe('image/jpeg 800x400 fff fff')
})

// The query is validated before the photo is looked up, so a bad one gives 400 even for an unknown
// id. A canvas of "150" lacks its second side.
test.each([
  ['/images/unknown.jpg', 404],
  ['/..%2Ftralix.sqlite', 404],
  ['/statics/constructor', 404],
  ['/images/any.jpg?width=99999', 400],
  ['/images/any.jpg?canvas=150', 400],
])('%s is refused with %i', async (address, status) => {
  expect((await server.request(address)).status).toBe(status)
})
