import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { connectionScreens } from '../Connections/connectionScreens'
import { LabelManagerRouter } from '../Labels/LabelManagerRouter'
import { TemplatesRouter } from '../Templates/TemplatesRouter'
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
      <Stack.Screen name="Labels" component={LabelManagerRouter} options={{ headerShown: false }} />
      <Stack.Screen name="Templates" component={TemplatesRouter} options={{ headerShown: false }} />
      {connectionScreens()}
    </Stack.Navigator>
  )
}
