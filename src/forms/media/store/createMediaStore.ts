import { bindActionCreators } from '@reduxjs/toolkit'
import { createStore, type StoreApi } from 'zustand'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import { type MediaState, mediaState } from './mediaState'

export type MediaActions = BoundActions<typeof mediaState>

export interface MediaStore extends Omit<StoreApi<MediaState>, 'setState'> {
  actions: MediaActions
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
  return { ...store, actions }
}
