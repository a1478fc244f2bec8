import type { MediaFile } from '../store/MediaItem'

/** A chosen file. It lacks its type or its size when it is no picture that the device can read. */
export interface PickedImage {
  path: string
  mime?: string
  width?: number
  height?: number
  filename?: string
}

export interface PickOptions {
  source: 'library' | 'camera'
  maxFiles: number
  /** Offers the picker's own crop step, where it has one. */
  cropping: boolean
}

/** The phone's camera and library, or the browser's file chooser. */
export interface DevicePhotos {
  /** Gives nothing when the seller cancels. */
  pick(options: PickOptions): Promise<PickedImage[] | undefined>
  /** A new JPEG file in the cache: upright, and scaled down if a side is longer than `maxSide`. */
  toJpeg(uri: string, maxSide: number): Promise<string>
  appendToForm(form: FormData, part: string, file: MediaFile): Promise<void>
}

export const JPEG_QUALITY = 0.9
