import { bindActionCreators } from '@reduxjs/toolkit'
import { debounce } from 'es-toolkit'
import { createStore, type StoreApi } from 'zustand'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import { type MediaState, mediaState } from './mediaState'

export type MediaActions = BoundActions<typeof mediaState>

type ReadableStore = Omit<StoreApi<MediaState>, 'setState'>

export interface MediaStore extends ReadableStore {
  actions: MediaActions
  /** The same state, whose changes are told a moment later: drawing them first would hold up the next upload. */
  forDrawing: ReadableStore
}

/**
 * The store lives outside React, so that the queues and the form follow each change at once: there is no
 * moment at which a photo has been uploaded and a save would miss it.
 */
export function createMediaStore(): MediaStore {
  const { setState, ...store } = createStore(() => mediaState.getInitialState())
  const actions = bindActionCreators(mediaState.actions, (action) => {
    setState((state) => mediaState.reducer(state, action), true)
    return action
  })
  const drawn = createStore(store.getState)
  store.subscribe(debounce((state) => drawn.setState(state, true), 0))
  return { ...store, actions, forDrawing: { ...store, subscribe: drawn.subscribe } }
}
