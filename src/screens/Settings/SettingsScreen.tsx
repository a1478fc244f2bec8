import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { connectionScreens } from '../Connections/connectionScreens'
import { AccountPreferences } from './AccountPreferences'
import { SettingsHome } from './SettingsHome'

export function SettingsScreen() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions}>
      <Stack.Screen name="SettingsHome" component={SettingsHome} options={{ title: 'Settings' }} />
      <Stack.Screen
        name="AccountPreferences"
        component={AccountPreferences}
        options={{ title: 'Account Preferences' }}
      />
      {connectionScreens()}
    </Stack.Navigator>
  )
}
