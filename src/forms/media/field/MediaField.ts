import type { IsolatedField } from '#/forms/frame/IsolatedField'
import type { MediaFieldProps } from './MediaFieldProps'
import { MediaScreen } from './MediaScreen'
import { MediaStrip } from './MediaStrip'

/** A list of photos. It needs a `MediaProvider`, and stands by itself, not in a `FormSection`. */
export const MediaField: IsolatedField<MediaFieldProps> = {
  View: MediaStrip,
  Screen: MediaScreen,
  hasKeyboard: () => false,
}
