import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import type { UserLabel } from '#/model/UserLabel'
import { MAX_LABELS_ALLOWED_PER_USER } from './labelLimits'

export const LABELS_LIMIT = MAX_LABELS_ALLOWED_PER_USER

export interface LabelsState {
  /** Of the listener alone: a save or a deletion leaves the labels that are known in use. */
  status: 'idle' | 'loading' | 'loaded' | 'error'
  /** The last failure, of the listener or of a write. */
  error?: HandledErrorType
  /** By identifier, as the server last confirmed them. They stay through a save and through a failure. */
  labels: Record<string, UserLabel>
  totalLabels: number
  isLabelsLimitReached: boolean
  /** Each change of it starts the listener anew. */
  reloads: number
}

export function getInitialState(): LabelsState {
  return { status: 'idle', labels: {}, totalLabels: 0, isLabelsLimitReached: false, reloads: 0 }
}

export const labelsState = createSlice({
  name: 'labelsState',
  initialState: getInitialState,
  reducers: {
    setLabels(state, { payload: labels }: PayloadAction<UserLabel[]>) {
      state.status = 'loaded'
      state.labels = Object.fromEntries(labels.map((label) => [label.id, label]))
      state.totalLabels = labels.length
      state.isLabelsLimitReached = labels.length >= LABELS_LIMIT
    },
    setLoading(state) {
      state.status = 'loading'
      state.error = undefined
    },
    setError(state, { payload: error }: PayloadAction<HandledErrorType>) {
      state.status = 'error'
      state.error = error
    },
    setWriteError(state, { payload: error }: PayloadAction<HandledErrorType>) {
      state.error = error
    },
    reload(state) {
      state.reloads += 1
    },
  },
})

export type LabelsActions = BoundActions<typeof labelsState>
