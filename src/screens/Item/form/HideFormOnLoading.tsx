import type { PropsWithChildren } from 'react'
import { Page } from '#/components/layout/Page'
import { FailedState } from '#/components/messages/FailedState'
import { useItemState } from '#/item/store/itemContexts'
import { useIsFormReady } from './useFormFollowsItem'
import { useLoadAttempt } from './useLoadAttempt'

/** Holds a screen back until the form has the item, and says so when the item cannot be loaded. */
export function HideFormOnLoading({ children }: PropsWithChildren) {
  const { error } = useItemState()
  const { retry } = useLoadAttempt()
  if (useIsFormReady()) return children
  return <Page>{error && <FailedState message={error.message} onRetry={retry} />}</Page>
}
