import { useEffect } from 'react'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { connectionScreens } from '#/screens/Connections/connectionScreens'
import { Onboarding } from '#/screens/Onboarding/Onboarding'
import { resetOnboarding } from '#/screens/Onboarding/onboardingStore'
import { UserLobby } from '#/screens/Onboarding/UserLobby'
import { Welcome } from '#/screens/Onboarding/Welcome'
import { TabsStackComponent } from './tabs/TabsStackComponent'

/** These take each other's place: sliding in, they would seem to have a way back. */
const STANDS_ALONE = { headerShown: false, animation: 'fade' } as const

export function AuthStackScreens() {
  // The store lives in a module: the next seller on this device must not inherit it.
  useEffect(() => resetOnboarding, [])

  return (
    <Stack.Navigator initialRouteName="UserLobby" screenOptions={defaultScreenOptions}>
      <Stack.Screen name="UserLobby" component={UserLobby} options={STANDS_ALONE} />
      <Stack.Screen
        name="AuthenticatedStack"
        getComponent={() => TabsStackComponent}
        options={STANDS_ALONE}
      />
      <Stack.Screen
        name="Onboarding"
        getComponent={() => Onboarding}
        options={{ title: 'Connect your marketplaces' }}
      />
      <Stack.Screen name="Welcome" getComponent={() => Welcome} options={STANDS_ALONE} />
      {connectionScreens({ headerBackVisible: false })}
    </Stack.Navigator>
  )
}
