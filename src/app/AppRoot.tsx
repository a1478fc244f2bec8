/*
 * Draws the frame around the screens: navigation, safe area, status bar and the shared providers,
 * with RootSwitch choosing what goes inside. The version gate is read at the top, because its
 * answer decides both the safe area's edges and RootSwitch's choice.
 */
import { memo, useLayoutEffect } from 'react'
import { Platform, StatusBar, useColorScheme } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context'
import { colors, layoutStyles } from '#/components/theme'
import { getAppVersion } from '#/core/device/deviceInfo'
import { useAppStateChange } from '#/core/hooks/useAppStateChange'
import { registerExtraHeader } from '#/core/http/extraHeaders'
import { supportChat } from '#/core/services/supportChat'
import { useInitializeRefiner } from '#/core/services/surveys'
import { AppNavigationContainer } from '#/navigation/AppNavigationContainer'
import { AppProviders } from './AppProviders'
import { RootSwitch } from './RootSwitch'
import { useVersionGate } from './version/useVersionGate'

/**
 * Registers the headers that tell the back end which client is asking, for example mobile-app-ios
 * on an iPhone.
 */
function identifyClient() {
  registerExtraHeader('x-trx-client-type', `mobile-app-${Platform.OS}`)
  registerExtraHeader('x-trx-client-version', getAppVersion())
}

export const AppRoot = memo(function AppRoot() {
  const isDark = useColorScheme() === 'dark'
  const updateRequired = useVersionGate()

  // A layout effect, so that it comes before the first request of any component below.
  useLayoutEffect(identifyClient, [])
  useInitializeRefiner()
  // Only a return to the foreground counts; a change to any other state is passed over.
  useAppStateChange((to) => {
    if (to === 'active') supportChat.handlePushMessage()
  })

  // When an update is required the top edge is left out, so the content reaches up behind the
  // status bar. The bottom edge gets no padding here in either case.
  return (
    <AppNavigationContainer>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <SafeAreaView
          edges={updateRequired ? ['left', 'right'] : ['left', 'right', 'top']}
          style={[layoutStyles.fill, { backgroundColor: isDark ? colors.tralixBlack : colors.white }]}
        >
          <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
          <AppProviders>
            <RootSwitch updateRequired={updateRequired} />
          </AppProviders>
        </SafeAreaView>
      </SafeAreaProvider>
    </AppNavigationContainer>
  )
})
