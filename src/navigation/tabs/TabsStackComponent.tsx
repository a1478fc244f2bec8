/*
 * Builds the signed-in part of the app as a tab navigator from the tabs that `useTabs` allows.
 * Each screen is wrapped in a `TabFrame`, which decides whether a tab that is left stays mounted.
 * One set of guards links the two halves of the leave check: the router reads it to refuse a
 * change of tab, and `GuardedTab` asks its members.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useNavigationState } from '@react-navigation/native'
import { type ReactNode, useState } from 'react'
import type { LeaveGuard } from '#/components/leaveGuard/LeaveGuard'
import { LoadingScreen } from '#/components/loaders/LoadingScreen'
import type { RouteParams } from '#/components/navigation/RouteParams'
import { GuardedTab, holdingBackFor } from './guardedTabs'
import { OutOfReach } from './OutOfReach'
import { TabBar } from './TabBar'
import type { Tab } from './tabs'
import { useTabs } from './useTabs'

/**
 * Created once, outside the component: a new navigator at each drawing would remount every tab.
 */
const Tabs = createBottomTabNavigator<RouteParams>()

function TabFrame({ tab, guards, children }: { tab: Tab; guards: Set<LeaveGuard>; children: ReactNode }) {
  // Asks which tab is open, not for the focus: a screen that covers all tabs leaves the tab mounted.
  const isOpen = useNavigationState(({ routes, index }) => routes[index]?.name === tab.name)
  // A tab that stays mounted loses nothing when left, so it needs no guard context.
  if (!tab.unmountWhenLeft) return <OutOfReach when={!isOpen}>{children}</OutOfReach>
  return isOpen ? <GuardedTab guards={guards}>{children}</GuardedTab> : null
}

export function TabsStackComponent() {
  // The set is changed in place and its identity never changes, so a router built at an earlier
  // drawing sees guards that were added later.
  const [guards] = useState(() => new Set<LeaveGuard>())
  const tabs = useTabs()
  // The navigator mounts with its final first list of tabs, so a starting link finds its tab
  // there.
  if (!tabs) return <LoadingScreen />

  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <TabBar {...props} />}
      UNSTABLE_router={holdingBackFor(guards)}
    >
      {tabs.map((tab) => (
        <Tabs.Screen
          key={tab.name}
          name={tab.name}
          component={tab.screen}
          layout={({ children }) => (
            <TabFrame tab={tab} guards={guards}>
              {children}
            </TabFrame>
          )}
        />
      ))}
    </Tabs.Navigator>
  )
}
