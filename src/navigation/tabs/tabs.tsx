import type { ComponentType, ReactNode } from 'react'
import type { RouteName } from '#/components/navigation/RouteParams'
import { ImportScreen } from '#/screens/Import/ImportScreen'
import { InventoryScreenRouter } from '#/screens/Inventory/InventoryScreenRouter'
import { ItemScreen } from '#/screens/Item/ItemScreen'
import { SettingsScreen } from '#/screens/Settings/SettingsScreen'
import { TabBarButton } from './TabBarButton'
import { TabButton, type TabState } from './TabButton'

export interface Tab {
  name: RouteName
  /** A function, so that a tab's code runs when the tab is first opened. */
  getScreen(): ComponentType
  /** Without it the tab is reached only by navigating. */
  button?(state: TabState): ReactNode
  /** Every visit starts afresh. */
  unmountWhenLeft?: boolean
  /** Always, or while one of these routes of the tab's stack is in focus. */
  hidesTabBar?: 'always' | readonly RouteName[]
}

/** In the order of the bar. The first is the one that the app opens on. */
export const tabs: readonly Tab[] = [
  {
    name: 'Inventory',
    getScreen: () => InventoryScreenRouter,
    button: (state) => (
      <TabButton {...state} label="Inventory" iconName="inventory-outline" action="inventory" />
    ),
  },
  {
    name: 'Item',
    getScreen: () => ItemScreen,
    button: () => <TabBarButton />,
    unmountWhenLeft: true,
    hidesTabBar: 'always',
  },
  {
    name: 'Import',
    getScreen: () => ImportScreen,
    button: (state) => <TabButton {...state} label="Import" iconName="import" action="import" />,
    unmountWhenLeft: true,
  },
  {
    name: 'Settings',
    getScreen: () => SettingsScreen,
    button: (state) => <TabButton {...state} label="Settings" iconName="settings" action="settings" />,
    hidesTabBar: ['Labels', 'Templates'],
  },
]
