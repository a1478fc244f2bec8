/*
 * Turns the analyticsState slice into a provider and the hooks for its state and actions.
 */
import { createFeatureStore } from '#/core/store/createFeatureStore'
import { analyticsState } from './analyticsState'

export const {
  Provider: AnalyticsProvider,
  useState: useAnalyticsState,
  useActions: useAnalyticsActions,
} = createFeatureStore('Analytics', analyticsState)
