/*
 * Gives the photo editor one store through context and ties the background work on it to the life
 * of the provider.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { runQueues, watchRemovals } from './operations/runQueues'
import { useMediaDependencies } from './operations/useMediaAPI'
import { createMediaStore } from './store/createMediaStore'
import { MediaStoreContext, useMediaStore } from './store/mediaContexts'

/** Holds the photos of every photo field of the open item, and runs their queues. */
export function MediaProvider({ children }: { children: ReactNode }) {
  // `createMediaStore` is passed, not called, so React runs it for the first render only and later
  // renders keep the same store.
  const [store] = useState(createMediaStore)
  return (
    <MediaStoreContext value={store}>
      {children}
      <MediaEffects />
    </MediaStoreContext>
  )
}

/**
 * A component of its own, since it reads the store from the context that its parent provides. What
 * its hooks cause to render again does not include the form.
 */
function MediaEffects() {
  const store = useMediaStore()
  const dependencies = useMediaDependencies()
  const { track } = useProductAnalytics()

  useEffect(() => runQueues(store, dependencies), [store, dependencies])
  useEffect(
    () => watchRemovals(store, (count) => track('Background removed', { total_images: count })),
    [store, track],
  )
  return null
}
