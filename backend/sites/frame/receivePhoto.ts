import sharp from 'sharp'
import type { SiteListings } from './SiteListings'

/** Keeps an uploaded part and gives its identifier; nothing when it is not the picture that it claims to be. */
export async function receivePhoto(listings: SiteListings, part: unknown): Promise<string | undefined> {
  if (!(part instanceof File)) return undefined
  const bytes = new Uint8Array(await part.arrayBuffer())
  const picture = await sharp(bytes)
    .metadata()
    .catch(() => undefined)
  return picture && part.type === `image/${picture.format}` ? listings.addPhoto(bytes, part.type) : undefined
}
