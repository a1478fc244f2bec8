/*
 * Stores uploaded photos and replaces the background of photos that are stored already. An upload
 * is checked for presence, size and real format before it gets a path made of the seller, a random
 * ID and that format. The remover looks its photo up by URL through photoAt and always answers
 * with a PNG.
 */
import sharp from 'sharp'
import { object, string } from 'yup'
import { getImageServerHostV3 } from '#/core/settings/imageServer'
import { createUploadPath } from '#/model/images/imagePaths'
import { replaceBackground } from '../photos/background'
import { photoAt } from '../photos/photoAt'
import { randomId } from '../randomId'
import type { EndpointGroup } from './WebApi'
import { WebApiError } from './WebApiError'

const MAX_BYTES = 15 * 1024 * 1024

const removal = object({
  url: string().required(),
  bg_color: string()
    .matches(/^#[\da-f]{6}$/i)
    .default('#FFFFFF'),
})

/** Told by the content: the name and the type are whatever the sender says. */
async function formatOf(bytes: Uint8Array) {
  try {
    // The await belongs inside the try: sharp rejects content that it cannot read, and the catch
    // turns that into undefined.
    return (await sharp(bytes).metadata()).format
  } catch {
    return undefined
  }
}

export const mediaEndpoints: EndpointGroup = (api, { photos }) => {
  api.put('/api/media/upload', async (c) => {
    const { media } = await c.req.parseBody()
    // A text field of the same name arrives as a string, so this check refuses it as well as a
    // missing one.
    if (!(media instanceof File)) throw new WebApiError(400, 'No photo was sent.')
    if (media.size > MAX_BYTES) throw new WebApiError(413, 'The photo is larger than 15 MB.')

    const bytes = await media.bytes()
    const format = await formatOf(bytes)
    if (format !== 'jpeg' && format !== 'png') throw new WebApiError(400, 'The file is no JPEG or PNG photo.')

    const { uid: userID, region } = c.var.seller
    const path = photos.store(bytes, createUploadPath({ userID, region }, randomId(), format))
    return c.json({ path, publicUrl: `${getImageServerHostV3()}/${path}` })
  })

  api.post('/api/rest/v1/background_remover', async (c) => {
    const { url, bg_color } = await removal.validate(await c.req.json())
    const bytes = await replaceBackground(await photoAt(photos, url), bg_color)
    return c.body(new Uint8Array(bytes), 200, { 'Content-Type': 'image/png' })
  })
}
