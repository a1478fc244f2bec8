import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { Sizes } from '#/marketplaces/sizes/sizeServices'

interface SizesState {
  status: 'idle' | 'loading' | 'done'
  /** Those of the general category; absent when it has none. */
  sizes?: Sizes
  /** Why there are none, for the size editor. It is no form error: those hold a listing back. */
  failure?: string
  /** Counts the seller's retries. */
  load: number
}

const initialSizesState: SizesState = { status: 'idle', load: 0 }

export const sizesSlice = createSlice({
  name: 'sizesState',
  initialState: initialSizesState,
  reducers: {
    loading: ({ load }): SizesState => ({ load, status: 'loading' }),
    setSizes: ({ load }, { payload: sizes }: PayloadAction<Sizes | undefined>): SizesState => ({
      load,
      status: 'done',
      sizes,
    }),
    setFailure: ({ load }, { payload: failure }: PayloadAction<string>): SizesState => ({
      load,
      status: 'done',
      failure,
    }),
    reload: (state) => ({ ...state, load: state.load + 1 }),
  },
})
