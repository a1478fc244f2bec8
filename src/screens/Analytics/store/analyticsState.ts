import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { isEqual } from 'es-toolkit'
import { type DateRangeKey, type DetailedDateRange, dateOptions, type Period } from './dateOptions'

/** What the seller has chosen. Each section keeps its own figures, so that one answer draws one section. */
interface AnalyticsState {
  dateRangeKey: DateRangeKey
  detailedDateRange: DetailedDateRange
  /** An item must carry every one. */
  labels: string[]
  /** A new value makes every section load again. */
  lastUpdate: Date
}

function getInitialState(): AnalyticsState {
  const now = new Date()
  return {
    dateRangeKey: 'today',
    detailedDateRange: dateOptions.today.getRange(now),
    labels: [],
    lastUpdate: now,
  }
}

/** "Custom" begins with the days that were shown before it. */
const rangeAt = (now: Date, key: DateRangeKey, { detailedDateRange }: AnalyticsState) =>
  key === 'custom'
    ? dateOptions.custom.getRange(detailedDateRange.currentPeriod)
    : dateOptions[key].getRange(now)

const refreshed = (state: AnalyticsState, now: Date): AnalyticsState => ({
  ...state,
  detailedDateRange: rangeAt(now, state.dateRangeKey, state),
  lastUpdate: now,
})

const atThisMoment = () => ({ payload: new Date() })

export const analyticsState = createSlice({
  name: 'analyticsState',
  initialState: getInitialState,
  reducers: {
    setDefaultDateRange: {
      prepare: (key: DateRangeKey) => ({ payload: { key, now: new Date() } }),
      reducer: (state, { payload: { key, now } }: PayloadAction<{ key: DateRangeKey; now: Date }>) => ({
        ...state,
        dateRangeKey: key,
        detailedDateRange: rangeAt(now, key, state),
      }),
    },
    setCustomDateRange: (state, { payload: period }: PayloadAction<Period>): AnalyticsState => ({
      ...state,
      dateRangeKey: 'custom',
      detailedDateRange: dateOptions.custom.getRange(period),
    }),
    setLabels: (state, { payload: labels }: PayloadAction<string[]>) => ({ ...state, labels }),
    updateReload: {
      prepare: atThisMoment,
      reducer: (state, { payload: now }: PayloadAction<Date>) => refreshed(state, now),
    },
    /** Refreshes only if the chosen preset has come to mean other days, as it does overnight. */
    followCalendar: {
      prepare: atThisMoment,
      reducer(state, { payload: now }: PayloadAction<Date>) {
        const next = refreshed(state, now)
        return isEqual(next.detailedDateRange.currentPeriod, [...state.detailedDateRange.currentPeriod])
          ? state
          : next
      },
    },
  },
})
