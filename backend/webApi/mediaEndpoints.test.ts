/*
 * Sends uploads and background removals through the web API to one temporary backend, as one
 * seller. Every upload claims to be a JPEG, so only the content can get it refused.
 */
import sharp from 'sharp'
import { getStaticURLV3 } from '#/model/images/imageURLs'
import { temporaryBackend } from '../temporaryBackend.testing'
import { webApiServer } from './webApiServer'

const { backend, newSeller } = temporaryBackend()
const { headers } = newSeller('eu')
const api = webApiServer(backend)

function upload(content: Uint8Array | string) {
  const body = new FormData()
  body.append('media', new File([Buffer.from(content)], '../photo.jpeg', { type: 'image/jpeg' }))
  return api.request('/api/media/upload', { method: 'PUT', headers, body })
}

const removeBackground = (url: string) =>
  api.request('/api/rest/v1/background_remover', { method: 'POST', headers, body: JSON.stringify({ url }) })

test.each(['', 'a text', '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'])(
  'the content %j is no photo, whatever it is called',
  async (content) => expect((await upload(content)).status).toBe(400),
)

test('a plain background turns white also between the margins of a canvas, and the goods stay', async () => {
  const photo = sharp({ create: { width: 100, height: 100, channels: 3, background: '#c00' } })
  // The photo grows to 400 by 200, with the red square in the middle.
  const onTable = photo.extend({ top: 50, bottom: 50, left: 150, right: 150, background: '#8a9' })
  const { path } = await (await upload(await onTable.jpeg().toBuffer())).json()

  const answer = await removeBackground(getStaticURLV3(path, 800, 'lg'))
  const pixels = await sharp(await answer.bytes())
    .raw()
    .toBuffer()
  // Raw pixels lie row by row, here 800 to a row with three channels each, and the 1 picks green.
  // The table has a green of 170 and the goods 0, so 255 means whitened and under 20 means
  // untouched.
  const greenAt = (x: number, y: number) => pixels[(y * 800 + x) * 3 + 1]
  expect(greenAt(100, 400)).toBe(255)
  expect(greenAt(400, 400)).toBeLessThan(20)
})

test('the remover fetches nothing', async () => {
  expect((await removeBackground('http://example.test/photo.jpg')).status).toBe(404)
})
