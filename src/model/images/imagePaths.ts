import type { ImageFormat } from './imageURLs'

/** Where an uploaded photo is stored; the path is also its identifier on the image server. */
export function createUploadPath(
  { userID, region }: { userID: string; region?: string },
  name: string,
  extension: string,
): string {
  const regionFolder = region && region !== 'us' ? `${region}/` : ''
  return `${regionFolder}images/${userID}/${name}.${extension}`
}

export const decodeImageID = (id = ''): string => decodeURIComponent(id).replaceAll('\\', '/')

export const getImageFormatByExtension = (fileName: string): ImageFormat =>
  fileName.endsWith('.png') ? 'png' : 'jpg'
