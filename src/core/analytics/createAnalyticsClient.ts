/*
 * Turns calls into events, runs each through the plugins, where one's result is the next one's
 * input, then adds the user and device context and hands it to the outbox. The only state is the
 * id from the last `identify`, kept until `reset`.
 */
import { Platform } from 'react-native'
import { getAppVersion } from '#/core/device/deviceInfo'
import type { Outbox } from '#/core/services/createOutbox'
import { getLocalUserId } from '#/core/session/localSession'

export type EventProperties = object

type AnalyticsEvent =
  | { type: 'track'; event: string; properties?: EventProperties }
  | { type: 'identify'; traits?: Record<string, unknown> }

/** Runs for each event before it is sent. */
export type AnalyticsPlugin = (event: AnalyticsEvent) => AnalyticsEvent

/** No call waits for the service or reports that it failed. */
export interface ProductAnalytics {
  track(event: string, properties?: EventProperties): void
  identify(userId: string, traits?: Record<string, unknown>): void
  /** Forgets the identified seller. */
  reset(): void
}

export function createAnalyticsClient(send: Outbox, plugins: AnalyticsPlugin[]): ProductAnalytics {
  let identifiedUserId: string | undefined

  function process(event: AnalyticsEvent) {
    // The fields after the spread overwrite whatever a plugin put under those names. The local
    // session's id comes first; the identified one serves when that is empty.
    send({
      ...plugins.reduce((current, plugin) => plugin(current), event),
      userId: getLocalUserId() || identifiedUserId,
      context: { os: Platform.OS, appVersion: getAppVersion() },
    })
  }

  return {
    track: (event, properties) => process({ type: 'track', event, properties }),
    identify(userId, traits) {
      // Set before processing, so that the identify event itself can carry the new id.
      identifiedUserId = userId
      process({ type: 'identify', traits })
    },
    reset() {
      identifiedUserId = undefined
    },
  }
}
