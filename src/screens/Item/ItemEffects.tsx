import { useFormFollowsItem } from './form/useFormFollowsItem'
import { usePopupEffects } from './popups/usePopupEffects'

/** What goes on wherever an item is open, in the editor or elsewhere. */
export function ItemEffects() {
  useFormFollowsItem()
  usePopupEffects()
  return null
}
