import type { Ref } from 'react'
import type { PhotoEdits, Size } from './photoEdits'

/** A picture that is on the device. */
export interface SourcePicture extends Size {
  uri: string
}

export interface EditedPictureHandle {
  /** Writes what is shown into a JPEG file, at the picture's full size. */
  save(): Promise<string>
}

export interface EditedPictureProps {
  picture: SourcePicture
  edits: PhotoEdits
  /** In points. */
  side: number
  onError: (error: unknown) => void
  ref?: Ref<EditedPictureHandle>
}
