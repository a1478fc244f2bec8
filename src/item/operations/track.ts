import type { ItemDependencies } from '../ItemDependencies'

/** What happened to the item never depends on whether it could be counted. */
export function track({ productAnalytics, logger }: ItemDependencies, event: string, properties: object) {
  try {
    productAnalytics.track(event, properties)
  } catch (error) {
    logger.warn('Failed to track an event', { event }, error)
  }
}
