import { createRequiredContext } from '#/core/store/createRequiredContext'
import type { ProductAnalytics } from './createAnalyticsClient'

/** The record and its operations keep their identity. */
export const [ProductAnalyticsContext, useProductAnalytics] = createRequiredContext<ProductAnalytics>(
  'useProductAnalytics must be used within a ProductAnalyticsProvider',
)
