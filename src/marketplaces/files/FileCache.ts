import type { Bytes } from '#/marketplaces/requests/SiteRequest'

/** Holds photos on their way from the image server to a marketplace. */
export type FileCache = {
  /** Gives the path of a new file, one that the platform can load as an image. */
  write(bytes: Bytes): Promise<string>
  read(path: string): Promise<Bytes>
  size(path: string): Promise<number>
  remove(path: string): void
}
