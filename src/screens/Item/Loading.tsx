import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { useItemState } from '#/item/store/itemContexts'

/** Lies over every screen of the editor, and takes the touches, while the item is busy. */
export function Loading() {
  const { status } = useItemState()
  if (status === 'saved') return <LoadingSaved />
  if (status === 'saving' || status === 'creating' || status === 'loading')
    return <LoadingSpinner text={status} />
  return null
}
