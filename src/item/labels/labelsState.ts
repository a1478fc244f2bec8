import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import { MAX_LABELS_ALLOWED_PER_USER } from './labelLimits'
import type { UserLabel } from './UserLabel'

export const LABELS_LIMIT = MAX_LABELS_ALLOWED_PER_USER

export interface LabelsState {
  status: 'idle' | 'loading' | 'loaded' | 'error'
  /** The last failure. It outlives the snapshot that follows a refused write, so that a screen can show it. */
  error?: HandledErrorType
  /** By identifier, as the server last confirmed them. They stay through a save and through a failure. */
  labels: Record<string, UserLabel>
  totalLabels: number
  isLabelsLimitReached: boolean
}

export function getInitialState(): LabelsState {
  return { status: 'idle', labels: {}, totalLabels: 0, isLabelsLimitReached: false }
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
  },
})

export type LabelsActions = BoundActions<typeof labelsState>
