/*
 * Holds what the sale detection screens share: the page of detected sales with its paging and sort
 * order, the marketplace switches, the newest device report, and the progress of delisting and
 * clearing. The reducers only write to the state and load nothing themselves. A load of the page
 * goes from setLoading to setResults or setError, and its status and error are kept apart from
 * those of the switches and of clearing. The page index is the page asked for, the metrics are
 * what the last answer reported, and setResults brings the index back within them.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import type { DelistAllState } from '#/item/listing/delistAll'
import type {
  DetectedSaleHit,
  DetectedSalesOrder,
  DetectedSalesPage,
  DevicePresence,
  LastSync,
  SaleDetectionSwitches,
} from '#/model/saleDetection'

interface ItemDelistAllProgress {
  itemID: string
  listings: Partial<DelistAllState>
}

export interface ItemToDelist {
  itemID: string
  title: string
  image: string
}

export interface SaleDetectionState {
  /** Until the switches have been loaded once, nothing is known of them: they are not off. */
  config: { saleDetection: SaleDetectionSwitches; isLoaded: boolean; error: HandledErrorType | null }
  lastActiveDevice: DevicePresence
  /** Of the page of sales. The settings and the last run keep their values when they cannot be loaded. */
  status: 'loading' | 'loaded' | 'error'
  error: HandledErrorType | null
  soldItems: DetectedSaleHit[]
  /** Counts from 1. */
  searchPagination: { pageIndex: number }
  searchResultMetrics: DetectedSalesPage['pagination']
  settingsPopUp: { visible: boolean; sortBy: DetectedSalesOrder }
  /** Open while it holds an item. */
  delistPopUp: Partial<ItemToDelist>
  itemsDellistAllProcess: ItemDelistAllProgress[]
  dismissAllSales: { status: 'idle' | 'clearing' | 'done' | 'error'; error: HandledErrorType | null }
  /** Null until it has been loaded. */
  lastSync: LastSync | null
}

/**
 * A function rather than a constant, so each call builds fresh objects. The slice takes its start
 * from it, and forgetDevice its blank device.
 */
export const getInitialState = (): SaleDetectionState => ({
  config: { saleDetection: {}, isLoaded: false, error: null },
  lastActiveDevice: { deviceId: '', version: null, lastPresenceEventDate: 0 },
  status: 'loading',
  error: null,
  soldItems: [],
  searchPagination: { pageIndex: 1 },
  searchResultMetrics: { currentPage: 1, totalPages: 1, totalHits: 0, pageSize: 0 },
  settingsPopUp: { visible: false, sortBy: 'EVENT_DATE_NEWEST' },
  delistPopUp: {},
  itemsDellistAllProcess: [],
  dismissAllSales: { status: 'idle', error: null },
  lastSync: null,
})

/**
 * Returns a new array without that item's entry. Both reducers for the delisting progress build on
 * it, which keeps the list at one entry per item at most.
 */
const ofOtherItems = ({ itemsDellistAllProcess }: SaleDetectionState, itemID: string) =>
  itemsDellistAllProcess.filter((progress) => progress.itemID !== itemID)

export const saleDetectionState = createSlice({
  name: 'saleDetectionState',
  initialState: getInitialState,
  reducers: {
    setSaleDetectionMarketplaces(state, { payload }: PayloadAction<SaleDetectionSwitches>) {
      // Replaces the whole config: an earlier error goes, and so do switches that the payload
      // lacks.
      state.config = { saleDetection: payload, isLoaded: true, error: null }
    },
    setConfigError(state, { payload }: PayloadAction<HandledErrorType | null>) {
      // The switches and isLoaded stay as they were, so a failed reload does not make known
      // switches unknown.
      state.config.error = payload
    },
    setSaleDetectionEnabledOnMarketplace(state, { payload }: PayloadAction<SaleDetectionSwitches>) {
      // Merges instead of replacing: with { ebay: true, depop: false } held, a payload of { depop:
      // true } leaves ebay alone.
      Object.assign(state.config.saleDetection, payload)
    },
    setDeviceInfo(state, { payload }: PayloadAction<DevicePresence>) {
      state.lastActiveDevice = payload
    },
    forgetDevice(state) {
      state.lastActiveDevice = getInitialState().lastActiveDevice
    },
    setLastSync(state, { payload }: PayloadAction<Partial<LastSync>>) {
      // An answer without fields still replaces the null, so "loaded, but no run known" can be
      // told from "not loaded yet".
      state.lastSync = {
        timestamp: payload.timestamp ?? null,
        onlyApiEnabled: payload.onlyApiEnabled ?? false,
      }
    },

    setPageIndex(state, { payload }: PayloadAction<{ page: number }>) {
      state.searchPagination.pageIndex = payload.page
    },
    setSortBy(state, { payload }: PayloadAction<DetectedSalesOrder>) {
      state.settingsPopUp.sortBy = payload
    },
    toggleSettingsPopUp({ settingsPopUp }) {
      // The destructured part is still an Immer draft, so writing to its property reaches the
      // store. Assigning to the parameter itself would not.
      settingsPopUp.visible = !settingsPopUp.visible
    },
    setLoading(state) {
      // The former hits and metrics stay in place until new results arrive.
      state.status = 'loading'
      state.error = null
    },
    setResults(state, { payload: { hits, pagination } }: PayloadAction<DetectedSalesPage>) {
      // The index counts from 1, so a result of 0 pages must not push it to 0. With index 5 and 3
      // pages it becomes 3, and with 0 pages it becomes 1.
      const lastPage = Math.max(pagination.totalPages, 1)
      state.searchPagination.pageIndex = Math.min(state.searchPagination.pageIndex, lastPage)
      state.status = 'loaded'
      state.error = null
      state.soldItems = hits
      state.searchResultMetrics = pagination
    },
    setError(state, { payload }: PayloadAction<HandledErrorType>) {
      state.status = 'error'
      state.error = payload
    },
    removeSale(state, { payload: eventId }: PayloadAction<string>) {
      state.soldItems = state.soldItems.filter(({ sale }) => sale.eventId !== eventId)
      state.searchResultMetrics.totalHits = Math.max(state.searchResultMetrics.totalHits - 1, 0)
    },

    setClearing(state) {
      state.dismissAllSales = { status: 'clearing', error: null }
    },
    setCleared(state) {
      state.dismissAllSales = { status: 'done', error: null }
    },
    setClearingError(state, { payload }: PayloadAction<HandledErrorType>) {
      state.dismissAllSales = { status: 'error', error: payload }
    },
    endClearing(state) {
      state.dismissAllSales = { status: 'idle', error: null }
    },

    /** Opens on an item, and closes without one. */
    toggleDelistPopUp(state, { payload }: PayloadAction<Partial<ItemToDelist>>) {
      state.delistPopUp = payload
    },
    setItemDelistAllProgress(state, { payload }: PayloadAction<ItemDelistAllProgress>) {
      // The listings are replaced, not merged, and the updated entry moves to the end: [A, B] with
      // news of A becomes [B, A].
      state.itemsDellistAllProcess = [...ofOtherItems(state, payload.itemID), payload]
    },
    /** For a run that never reached a marketplace. */
    dropItemDelistAll(state, { payload: itemID }: PayloadAction<string>) {
      state.itemsDellistAllProcess = ofOtherItems(state, itemID)
      // The pop-up may be open on another item by now, and then it has to stay.
      if (state.delistPopUp.itemID === itemID) state.delistPopUp = {}
    },
  },
})

export type SaleDetectionActions = BoundActions<typeof saleDetectionState>
