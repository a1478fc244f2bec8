/*
 * Defines the navigation stack of the settings area, with SettingsHome as its first screen.
 * FilterForm wraps the whole navigator, so it stays mounted while the user moves between screens.
 * Labels and Templates hide this stack's header; the templates part brings its own headers further
 * in.
 */
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { analyticsScreens } from '../Analytics/analyticsScreens'
import { FilterForm } from '../Analytics/filters/FilterForm'
import { connectionScreens } from '../Connections/connectionScreens'
import { LabelManagerRouter } from '../Labels/LabelManagerRouter'
import { TemplatesRouter } from '../Templates/TemplatesRouter'
import { AccountPreferences } from './AccountPreferences'
import { SettingsHome } from './SettingsHome'

export function SettingsScreen() {
  // Adds or drops the analytics routes as a group; SettingsHome shows its Analytics row under the
  // same flag.
  const hasAnalytics = useIsFlagEnabled('MOB_SEND_OFFERS')

  return (
    <FilterForm>
      <Stack.Navigator screenOptions={defaultScreenOptions}>
        <Stack.Screen name="SettingsHome" component={SettingsHome} options={{ title: 'Settings' }} />
        <Stack.Screen
          name="AccountPreferences"
          component={AccountPreferences}
          options={{ title: 'Account Preferences' }}
        />
        <Stack.Screen name="Labels" component={LabelManagerRouter} options={{ headerShown: false }} />
        <Stack.Screen name="Templates" component={TemplatesRouter} options={{ headerShown: false }} />
        {hasAnalytics && analyticsScreens('Analytics', 'AnalyticsLabelsFilter')}
        {connectionScreens()}
      </Stack.Navigator>
    </FilterForm>
  )
}
