import sharp from 'sharp'
import type { SiteListings } from './SiteListings'

/**
 * Keeps an uploaded part, or a whole body (`await c.req.blob()`), and gives its identifier; nothing when it is not
 * the picture that it claims to be. `id` is for a site that has told the identifier before the upload.
 */
export async function receivePhoto(listings: SiteListings, sent: unknown, id?: string) {
  if (!(sent instanceof Blob) || sent.size === 0) return undefined
  const bytes = new Uint8Array(await sent.arrayBuffer())
  const picture = await sharp(bytes)
    .metadata()
    .catch(() => undefined)
  return picture && sent.type === `image/${picture.format}`
    ? listings.addPhoto(bytes, sent.type, id)
    : undefined
}

/** How a storage bucket turns an upload away. */
export const bucketError = (status = 403, code = 'AccessDenied') =>
  new Response(`<Error><Code>${code}</Code></Error>`, {
    status,
    headers: { 'Content-Type': 'application/xml' },
  })
