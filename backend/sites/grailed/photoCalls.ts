/*
 * Plays both sides of a photo upload: the API hands out a key with a signature, and the media host
 * receives the form. The key links the steps, as it names the stored photo and ends the image_url
 * that a listing later sends back.
 */
import { Hono } from 'hono'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { randomId } from '../../randomId'
import { uploadSignature } from '../frame/findSession'
import { bucketError, receivePhoto } from '../frame/receivePhoto'
import type { SiteEnv } from '../frame/SiteCalls'
import { photoPath, type SiteListings } from '../frame/SiteListings'
import { signedIn } from './signedIn'

/** The site signs a form, and its bucket takes a photo with it. */
export function photoCalls(listings: SiteListings) {
  return new Hono<SiteEnv>()
    .get('/api/photos/presign/listing', signedIn, (c) => {
      const fields = { key: randomId(), signature: uploadSignature(c.var.signedIn) }
      return c.json({ data: { fields, image_url: GRAILED.uploadImgUrl + photoPath(fields.key) } })
    })
    .post('/', async (c) => {
      // The path is the bare root, which other hosts can be asked for too, so only the media host
      // answers as the bucket.
      if (c.env.host.name !== 'grailed-media') return c.notFound()
      if (!c.var.session || c.var.takeRefusal('refusedPhoto')) return bucketError()

      const form = await c.req.parseBody()
      // The file must be the last field of the form.
      const isInOrder = form['Content-Type'] === 'image/jpeg' && Object.keys(form).at(-1) === 'file'
      // The checks stop at the first failure, so a form out of order or without a key never
      // reaches receivePhoto.
      const isKept =
        isInOrder && typeof form.key === 'string' && (await receivePhoto(listings, form.file, form.key))
      return isKept ? c.body(null, 204) : bucketError(400, 'InvalidArgument')
    })
}
