/*
 * Creates one analytics client per mount, shares it through context and reports when the app comes
 * to the front or leaves it. A tracked event first gets the enabled flags, then passes the plugins
 * in their listed order and ends in the outbox, which belongs to the module and outlives a
 * remount. GlobalPropertiesProvider has to sit above this provider, or the getter taken here is
 * the default that returns an empty object.
 */
import { type PropsWithChildren, useState } from 'react'
import { Logger } from '#/core/context/Logger'
import { getInstance } from '#/core/flags/flagClient'
import { useAppStateChange } from '#/core/hooks/useAppStateChange'
import { createOutbox } from '#/core/services/createOutbox'
import { outsideServices } from '#/core/settings/outsideServices'
import { LoggerPlugin, SuperPropertiesPlugin } from './analyticsPlugins'
import { createAnalyticsClient, type EventProperties, type ProductAnalytics } from './createAnalyticsClient'
import { useGetGlobalProperties } from './GlobalPropertiesProvider'
import { ProductAnalyticsContext } from './useProductAnalytics'

const send = createOutbox(outsideServices.analytics)

function createProductAnalytics(getGlobalProperties: () => EventProperties): ProductAnalytics {
  const client = createAnalyticsClient(send, [LoggerPlugin, SuperPropertiesPlugin(getGlobalProperties)])
  return {
    ...client,
    // Must follow the spread to replace the client's own `track`. Flags are read at each call, so
    // an event carries those enabled at that moment.
    track(event, properties) {
      const flags = getInstance().getEnabledFeatures()
      client.track(event, flags.length > 0 ? { ...properties, flags } : properties)
    },
  }
}

export function ProductAnalyticsProvider({ children }: PropsWithChildren) {
  const getGlobalProperties = useGetGlobalProperties()
  const [analytics] = useState(() => createProductAnalytics(getGlobalProperties))

  useAppStateChange((to, from) => {
    if (to === 'active') analytics.track('Mobile App Opened')
    if (to === 'background') analytics.track('Mobile App Went to Background')
    Logger().debug('App state changed', { from, to })
  })

  return <ProductAnalyticsContext value={analytics}>{children}</ProductAnalyticsContext>
}
