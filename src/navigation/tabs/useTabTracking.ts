/*
 * Sends tab events to product analytics and passes a thrown error to `handleException` instead of
 * the caller, whose next step still runs.
 */
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { handleException } from '#/core/errors/handleException'

/** Tracking that fails never keeps a tab from opening. */
export function useTabTracking() {
  const analytics = useProductAnalytics()

  function track(event: string, properties: object) {
    try {
      analytics.track(event, properties)
    } catch (error) {
      handleException(error)
    }
  }

  return {
    track,
    trackPress: (action: string) => track('Navigation Bar Clicked', { action, platform: 'mobile' }),
  }
}
