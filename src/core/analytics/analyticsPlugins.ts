/*
 * Holds the steps an event passes before it is sent: one copies it to monitoring, the other adds
 * the global properties. ProductAnalyticsProvider lists LoggerPlugin first, so monitoring gets a
 * tracked event without the global properties.
 */
import { Logger } from '#/core/context/Logger'
import { getAppVersion, getBuildNumber } from '#/core/device/deviceInfo'
import { monitoring } from '#/core/services/monitoring'
import type { AnalyticsPlugin, EventProperties } from './createAnalyticsClient'

/** Mirrors every event into the monitoring service. */
export const LoggerPlugin: AnalyticsPlugin = (event) => {
  if (event.type === 'track') {
    monitoring.addAction(event.event, event.properties)
  } else if (event.traits) {
    const { email, id } = event.traits
    Logger().info(`Segment Identity ${id}`, { email, id })
    monitoring.setUser({
      ...event.traits,
      mobile_build_number: getBuildNumber(),
      mobile_app_version: getAppVersion(),
    })
  }
  return event
}

/** Lays the global properties under a tracked event's own. */
export function SuperPropertiesPlugin(getGlobalProperties: () => EventProperties): AnalyticsPlugin {
  // The event's own value wins: global `{a: 1, b: 1}` under `{b: 2}` gives `{a: 1, b: 2}`.
  return (event) =>
    event.type === 'track'
      ? { ...event, properties: { ...getGlobalProperties(), ...event.properties } }
      : event
}
