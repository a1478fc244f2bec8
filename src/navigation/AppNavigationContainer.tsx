/*
 * Wraps the app's screens in the navigation container and ties it to the theme, deep links, the
 * back key and monitoring. The container ref lives at module level, so the tracking function can
 * ask it for the current route.
 */
import {
  createNavigationContainerRef,
  DefaultTheme,
  type NavigationAction,
  NavigationContainer,
  type Theme,
} from '@react-navigation/native'
import { memo, type ReactNode, useEffect } from 'react'
import { View } from 'react-native'
import { connectBackKey } from '#/components/navigation/backKey'
import type { RouteParams } from '#/components/navigation/RouteParams'
import { colors, layoutStyles } from '#/components/theme'
import { Logger } from '#/core/context/Logger'
import { fieldOf } from '#/core/errors/clientErrors'
import { monitoring } from '#/core/services/monitoring'
import { deepLinkProps } from './deepLinkProps'

const theme: Theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    background: colors.white,
    text: colors.blackLightPlus1,
    primary: colors.tralixPink,
  },
}

const container = createNavigationContainerRef<RouteParams>()
let trackedRouteKey: string | undefined

/**
 * `onStateChange` does not report the first state, so `onReady` has to call this as well.
 */
function trackView() {
  const route = container.getCurrentRoute()
  // A state change need not change the screen, as with new parameters. Comparing keys rather than
  // names still counts a second copy of the same screen as a new view.
  if (!route || route.key === trackedRouteKey) return
  trackedRouteKey = route.key
  monitoring.startView(route.name)
}

function logUnhandled({ type, payload }: NavigationAction) {
  Logger()
    .extend('Navigation')
    .warn('No navigator handled an action', { type, route: fieldOf(payload, 'name') })
}

export const AppNavigationContainer = memo(({ children }: { children: ReactNode }) => {
  // What `connectBackKey` returns serves as the effect's cleanup.
  useEffect(() => connectBackKey(container), [])

  return (
    <NavigationContainer
      ref={container}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={trackView}
      onStateChange={trackView}
      onUnhandledAction={logUnhandled}
      {...deepLinkProps}
    >
      <View role="main" style={layoutStyles.fill}>
        {children}
      </View>
    </NavigationContainer>
  )
})
