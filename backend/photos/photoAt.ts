import { WebApiError } from '../webApi/WebApiError'
import type { PhotoStore } from './PhotoStore'
import { readRendition } from './photosServer'

/** What the image server would answer for an address. Nothing is fetched, whichever host that names. */
export async function photoAt(photos: PhotoStore, address: string): Promise<Uint8Array> {
  const url = URL.parse(address)
  const wanted = url && readRendition(Object.fromEntries(url.searchParams))
  const bytes = wanted && (await photos.rendition(decodeURIComponent(url.pathname.slice(1)), wanted))
  if (!bytes) throw new WebApiError(404, 'There is no photo at that address.')
  return bytes
}
