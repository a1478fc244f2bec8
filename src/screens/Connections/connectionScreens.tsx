import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { Stack } from '#/components/navigation/Stack'
import { MarketplaceConnection } from './login/MarketplaceConnection'
import { MarketplaceConnectionSettings } from './login/MarketplaceConnectionSettings'
import { MarketplaceConnections } from './MarketplaceConnections'

/** The routes of every stack in which a seller can connect a marketplace. */
export function connectionScreens(
  listOptions?: Pick<NativeStackNavigationOptions, 'headerBackVisible' | 'headerLeft'>,
) {
  return (
    <Stack.Group>
      <Stack.Screen
        name="MarketplaceConnections"
        component={MarketplaceConnections}
        options={{ title: 'Connect your marketplaces', ...listOptions }}
      />
      <Stack.Screen name="MarketplaceConnection" component={MarketplaceConnection} />
      <Stack.Screen name="MarketplaceConnectionSettings" component={MarketplaceConnectionSettings} />
    </Stack.Group>
  )
}
