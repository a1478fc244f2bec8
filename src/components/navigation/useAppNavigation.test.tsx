/*
 * Checks that `navigate` finds a route wherever in nested navigators it lives, and what stays open
 * behind it. Before each test a real tree is mounted: a root stack that holds tabs, each with a
 * stack of its own. Every `Caller` puts its navigation into a shared map, so that `from` can move
 * as if from that place. The state of the container then tells where the move led.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createNavigationContainerRef, NavigationContainer, type Route } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import type { RouteName, RouteParams } from './RouteParams'
import { Stack } from './Stack'
import { type AppNavigation, useAppNavigation } from './useAppNavigation'

const Tabs = createBottomTabNavigator<RouteParams>()
const container = createNavigationContainerRef<RouteParams>()
/**
 * Filled as callers render and not emptied between tests. Use a caller only once its screen has
 * been opened in the same test, or the map may still hold the navigation of an earlier tree.
 */
const callers = new Map<string, AppNavigation>()

/**
 * What the hook gives depends on where it is called. "app sheet" stands outside all navigators,
 * and "item sheet" inside the Item tab but around its stack.
 */
function Caller({ name, children }: { name: string; children?: ReactNode }) {
  callers.set(name, useAppNavigation())
  return children
}

const Screen = ({ route }: { route: Route<string> }) => <Caller name={route.name} />
const screens = (...names: RouteName[]) =>
  names.map((name) => <Stack.Screen key={name} name={name} component={Screen} />)

const Inventory = () => <Stack.Navigator>{screens('InventoryHome')}</Stack.Navigator>
const Settings = () => <Stack.Navigator>{screens('SettingsHome', 'AccountPreferences')}</Stack.Navigator>
/**
 * `MarketplaceConnection` is in this stack and in the root stack, so a test can tell which of the
 * two was chosen.
 */
const Item = () => (
  <Caller name="item sheet">
    <Stack.Navigator>
      {screens('ItemHome', 'MarketplaceFormSelector', 'MarketplaceForm', 'MarketplaceConnection')}
    </Stack.Navigator>
  </Caller>
)

const AllTabs = () => (
  <Tabs.Navigator tabBar={() => null}>
    <Tabs.Screen name="Inventory" component={Inventory} />
    <Tabs.Screen name="Item" component={Item} />
    <Tabs.Screen name="Settings" component={Settings} />
  </Tabs.Navigator>
)

/**
 * The container calls this for an action that no navigator handles.
 */
const onUnhandledAction = jest.fn()

beforeEach(() =>
  render(
    <NavigationContainer ref={container} onUnhandledAction={onUnhandledAction}>
      <Caller name="app sheet">
        <Stack.Navigator>
          <Stack.Screen name="AuthenticatedStack" component={AllTabs} />
          {screens('Welcome', 'MarketplaceConnection')}
        </Stack.Navigator>
      </Caller>
    </NavigationContainer>,
  ),
)

const from = (caller: string, move: (navigation: AppNavigation) => void) =>
  act(() => move(callers.get(caller) as AppNavigation))

/**
 * Looks for the tabs in the first route of the root stack, and so finds nothing while another
 * screen has replaced them.
 */
const tab = (name: RouteName) =>
  container.getRootState()?.routes[0]?.state?.routes.find((route) => route.name === name)
/**
 * From the bottom of the stack to the top, or undefined while the tab has no stack of its own
 * mounted.
 */
const stackOf = (name: RouteName) => tab(name)?.state?.routes.map((route) => route.name)
const shown = () => container.getCurrentRoute()

it('returns to an open route, and replaces its parameters only when given some', async () => {
  await from('InventoryHome', (n) => n.navigate('Item', { itemID: 'a', title: 'Jacket' }))
  await from('ItemHome', (n) => n.navigate('MarketplaceForm', { marketplaceID: 'ebay' }))
  // `ItemHome` lies beneath the form. The action's `pop` goes back to it, where a push would leave
  // three screens in the stack.
  await from('MarketplaceForm', (n) => n.navigate('ItemHome'))
  expect(stackOf('Item')).toEqual(['ItemHome'])

  await from('ItemHome', (n) => n.navigate('Inventory'))
  // Without parameters the action merges, so the item and its title survive. The later call with
  // `newItem` does not merge, and both are gone.
  await from('InventoryHome', (n) => n.navigate('Item'))
  expect(tab('Item')?.params).toEqual({ itemID: 'a', title: 'Jacket' })
  await from('ItemHome', (n) => n.navigate('Item', { newItem: true }))
  expect(tab('Item')?.params).toEqual({ newItem: true })
})

it('returns to the screen named inside a tab', async () => {
  await from('InventoryHome', (n) => n.navigate('Settings'))
  await from('SettingsHome', (n) => n.navigate('AccountPreferences'))
  // `returning` treats the inner screen like the outer one, so `pop` applies inside the tab too
  // and `AccountPreferences` is closed.
  await from('AccountPreferences', (n) => n.navigate('Settings', { screen: 'SettingsHome' }))
  expect(stackOf('Settings')).toEqual(['SettingsHome'])
})

it('finds routes from outside all navigators, in a tab that was never opened and in one that was left', async () => {
  // No mounted navigator knows this route yet. `nestedRoutes` leads to it through Settings, and
  // `initial: false` puts `SettingsHome` beneath it, so there is a screen to go back to.
  await from('app sheet', (n) => n.navigate('AccountPreferences'))
  expect(shown()?.name).toBe('AccountPreferences')
  expect(stackOf('Settings')).toEqual(['SettingsHome', 'AccountPreferences'])

  await from('app sheet', (n) => {
    n.navigate('SettingsHome')
    // This stack is mounted but its tab is not in focus. The route is found among all navigators,
    // and its tab comes to the front with it.
    n.navigate('InventoryHome', { labelToFilter: ['vintage'] })
  })
  expect(shown()).toMatchObject({ name: 'InventoryHome', params: { labelToFilter: ['vintage'] } })
  expect(stackOf('Settings')).toEqual(['SettingsHome'])
})

it('opens screens of the item stack from the sheet around it, and keeps the item open', async () => {
  await from('InventoryHome', (n) => n.navigate('Item', { itemID: 'a' }))
  await from('item sheet', (n) => n.navigate('MarketplaceFormSelector'))
  // The root stack has this route as well. The item stack is in focus and is searched before the
  // root, so the screen opens over the item and does not cover the tabs.
  await from('item sheet', (n) => n.navigate('MarketplaceConnection', { marketplaceID: 'poshmark' }))
  expect(stackOf('Item')).toEqual(['ItemHome', 'MarketplaceFormSelector', 'MarketplaceConnection'])
  expect(tab('Item')?.params).toEqual({ itemID: 'a' })
})

it('replaces the tabs from inside one, and comes back on another', async () => {
  // `Welcome` belongs to the root stack, so the whole route with the tabs is replaced, not just
  // the screen that made the call.
  await from('InventoryHome', (n) => n.replace('Welcome'))
  expect(container.getRootState()?.routes).toMatchObject([{ name: 'Welcome' }])

  // The tabs are mounted anew here, and `screen` names the one to start on.
  await from('Welcome', (n) =>
    n.replace('AuthenticatedStack', { screen: 'Item', params: { fromWelcome: true } }),
  )
  expect(tab('Item')?.params).toEqual({ fromWelcome: true })
  // Parameters with which a tab was first opened are replaced like any others, so `fromWelcome`
  // does not stick to the next item.
  await from('ItemHome', (n) => n.navigate('Item', { itemID: 'a' }))
  expect(tab('Item')?.params).toEqual({ itemID: 'a' })
})

it('stays where it is when no navigator has the route', async () => {
  // `nestedRoutes` lists `Import` under `AuthenticatedStack`, but a route that is already mounted
  // is judged by its real navigator, and these tabs have no such screen. The action then goes out
  // without a target and is left unhandled.
  await from('InventoryHome', (n) => n.navigate('Import'))
  expect(shown()?.name).toBe('InventoryHome')
  expect(onUnhandledAction).toHaveBeenCalledTimes(1)
})
