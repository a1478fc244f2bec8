import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useNavigationState } from '@react-navigation/native'
import type { ReactNode } from 'react'
import type { RouteParams } from '#/components/navigation/RouteParams'
import { TabBar } from './TabBar'
import { tabs } from './tabs'

const Tabs = createBottomTabNavigator<RouteParams>()

/** Asks which tab is open, not for the focus: a screen that covers all tabs leaves the tab mounted. */
function WhileOpen({ name, children }: { name: string; children: ReactNode }) {
  return useNavigationState(({ routes, index }) => routes[index]?.name === name) ? children : null
}

export function TabsStackComponent() {
  return (
    <Tabs.Navigator screenOptions={{ headerShown: false }} tabBar={(props) => <TabBar {...props} />}>
      {tabs.map(({ name, getScreen, unmountWhenLeft }) => (
        <Tabs.Screen
          key={name}
          name={name}
          getComponent={getScreen}
          layout={
            unmountWhenLeft ? ({ children }) => <WhileOpen name={name}>{children}</WhileOpen> : undefined
          }
        />
      ))}
    </Tabs.Navigator>
  )
}
