import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { MediaItem } from '#/forms/media/store/MediaItem'
import type { Category } from '#/model/taxonomy/category'

export interface AISuggestions {
  id?: string
  title?: string[]
  description?: string[]
  brand?: string[]
  category?: Category[]
  primaryColor?: string[]
}

export interface ChosenPhotos {
  cover?: MediaItem
  label?: MediaItem
}

/** For new suggestions, or for the stored ones. */
type Request = 'loading' | 'loadingStored'

interface AISuggestionsState {
  /** The item that all this is about; empty for one that is not saved yet. */
  itemID: string
  status: 'idle' | Request | 'done' | 'error'
  images: ChosenPhotos
  suggestions?: AISuggestions
  error?: HandledErrorType
  failedRequest?: Request
}

interface Outcome {
  itemID: string
  request: Request
}

export const getInitialState = (itemID = ''): AISuggestionsState => ({ itemID, status: 'idle', images: {} })

/** An answer may come when the seller has gone on to another item, or has asked again. */
const isAwaited = (state: AISuggestionsState, { itemID, request }: Outcome) =>
  state.itemID === itemID && state.status === request

export const aiSuggestionsState = createSlice({
  name: 'aiSuggestionsState',
  initialState: getInitialState(),
  reducers: {
    itemOpened: (state, { payload: itemID }: PayloadAction<string>) =>
      state.itemID === itemID ? state : getInitialState(itemID),

    /** The request goes on while the editor opens the item under its new identifier. */
    itemCreated(state, { payload: itemID }: PayloadAction<string>) {
      if (!state.itemID) state.itemID = itemID
    },

    setImages(state, { payload }: PayloadAction<ChosenPhotos>) {
      state.images = payload
    },

    loading: (state): AISuggestionsState => ({ ...state, status: 'loading', error: undefined }),

    loadingStored: (state): AISuggestionsState =>
      state.status === 'loading' ? state : { ...state, status: 'loadingStored', error: undefined },

    suggestionsFetched(state, { payload }: PayloadAction<Outcome & { suggestions?: AISuggestions }>) {
      if (!isAwaited(state, payload)) return
      state.status = payload.suggestions ? 'done' : 'idle'
      state.suggestions = payload.suggestions ?? state.suggestions
    },

    setError: (
      state,
      { payload }: PayloadAction<Outcome & { error: HandledErrorType }>,
    ): AISuggestionsState =>
      isAwaited(state, payload)
        ? { ...state, status: 'error', error: payload.error, failedRequest: payload.request }
        : state,

    clearStatus(state) {
      state.status = 'idle'
    },
  },
})
