import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { TralixError } from '#/core/errors/TralixError'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { Item } from '#/model/item/Item'

export type ItemStoreStatus =
  'idle' | 'loading' | 'new' | 'loaded' | 'saving' | 'saved' | 'creating' | 'created'

export interface ItemState {
  status: ItemStoreStatus
  /** As last loaded, or the initial values of a new item. */
  item?: Item
  /** The last failure of a load, save or creation. */
  error?: TralixError
}

export function getInitialState(item?: Partial<Item>): ItemState {
  return item ? { status: 'loaded', item: { ...getInitFormValues(), ...item } } : { status: 'idle' }
}

/** A new attempt leaves the failure of the last one behind. */
const moveTo =
  (status: ItemStoreStatus) =>
  ({ item }: ItemState): ItemState => ({ item, status })

/** The end of a save may come when the seller has long opened another item, and must then change nothing. */
const moveOn = (from: ItemStoreStatus, status: ItemStoreStatus) => (state: ItemState) =>
  state.status === from ? { ...state, status } : state

export const slice = createSlice({
  name: 'itemState',
  initialState: getInitialState(),
  reducers: {
    reset: () => getInitialState(),
    loadingStart: moveTo('loading'),
    creatingStart: moveTo('creating'),
    createEnds: moveOn('creating', 'created'),
    savingStart: moveTo('saving'),
    saveEnds: moveOn('saving', 'saved'),
    /** For a failure that its own screen tells of. */
    clearError: ({ item, status }): ItemState => ({ item, status }),
    setLoaded: moveOn('saved', 'loaded'),

    initialize({ status }, { payload: item }: PayloadAction<Item>): ItemState {
      if (!item.itemID) return { status: 'new', item }
      // The snapshot of a save's own write must not cut its confirmation short.
      return { status: status === 'saving' || status === 'saved' ? status : 'loaded', item }
    },

    onError(state, { payload }: PayloadAction<{ status: ItemStoreStatus; error: TralixError }>) {
      return state.status === 'saving' || state.status === 'creating' ? { ...state, ...payload } : state
    },

    /** An item that is open stays open, with its edits: it may have been deleted on another device. */
    loadFailed(state, { payload: error }: PayloadAction<TralixError>): ItemState {
      return { ...state, status: state.status === 'loading' ? 'idle' : state.status, error }
    },
  },
})
