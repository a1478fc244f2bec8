import { getLocalUserId } from '#/core/session/localSession'
import type { ItemKey } from '../document/getItemPath'
import type { ItemDependencies } from '../ItemDependencies'

/** What happened to the item never depends on whether it could be counted. */
export function track({ productAnalytics, logger }: ItemDependencies, event: string, properties: object) {
  try {
    productAnalytics.track(event, properties)
  } catch (error) {
    logger.warn('Failed to track an event', { event }, error)
  }
}

export const isOfSignedInSeller = ({ userID }: ItemKey) => userID === getLocalUserId()

/** For the end of long work. An event counts for whoever is signed in, who may be another seller by then. */
export function trackEnd(dependencies: ItemDependencies, item: ItemKey, event: string, properties: object) {
  if (isOfSignedInSeller(item)) track(dependencies, event, properties)
}
