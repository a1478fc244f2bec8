/*
 * Holds the fields of one category at a time, with the state of their request. `loading` names the
 * owner and empties the fields, then `setOptions` or `setError` ends the request without naming an
 * owner. The caller must therefore drop late answers, or they would be taken for those of the
 * current owner.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { CategorySpecificsOptions } from '#/model/taxonomy/categorySpecifics'

/** All marketplace forms of an item share the store, so it says whose fields it holds. */
type SpecificsOwner = { marketplaceID: string; categoryID: string }

export interface CategorySpecificsState {
  status: 'idle' | 'loading' | 'loaded' | 'error'
  /** Counts the requests to load the fields afresh. */
  load: number
  owner?: SpecificsOwner
  options: CategorySpecificsOptions
  error?: HandledErrorType
}

const NO_OPTIONS: CategorySpecificsOptions = { required: {}, optional: {} }

const initialCategorySpecificsState: CategorySpecificsState = {
  status: 'idle',
  load: 0,
  options: NO_OPTIONS,
}

export const categorySpecificsSlice = createSlice({
  name: 'categoryField',
  initialState: initialCategorySpecificsState,
  reducers: {
    loading(state, { payload: owner }: PayloadAction<SpecificsOwner>) {
      return { ...state, status: 'loading', owner, options: NO_OPTIONS }
    },
    setOptions(state, { payload: options }: PayloadAction<CategorySpecificsOptions>) {
      return { ...state, status: 'loaded', options, error: undefined }
    },
    // The owner is kept, so that the section can tell whose failure it is.
    setError(state, { payload: error }: PayloadAction<HandledErrorType>) {
      return { ...state, status: 'error', options: NO_OPTIONS, error }
    },
    reload: (state) => ({ ...state, load: state.load + 1 }),
    // This also sets `load` back to 0, so whoever remembers an earlier count must follow it down.
    reset: () => initialCategorySpecificsState,
  },
})
