import type { ComponentType, ReactNode } from 'react'
import type { RouteName } from '#/components/navigation/RouteParams'
import type { FlagKey } from '#/core/flags/featureFlags'
import { AnalyticsScreenRouter } from '#/screens/Analytics/AnalyticsScreenRouter'
import { ImportScreen } from '#/screens/Import/ImportScreen'
import { InventoryScreenRouter } from '#/screens/Inventory/InventoryScreenRouter'
import { ItemScreen } from '#/screens/Item/ItemScreen'
import { SaleDetectionScreenRouter } from '#/screens/SaleDetection/SaleDetectionScreenRouter'
import { SendOffersScreenRouter } from '#/screens/SendOffers/SendOffersScreenRouter'
import { SettingsScreen } from '#/screens/Settings/SettingsScreen'
import { SendOffersTabButton } from './SendOffersTabButton'
import { TabBarButton } from './TabBarButton'
import { TabButton, type TabState } from './TabButton'

export interface Tab {
  name: RouteName
  /** A function, so that a tab's code runs when the tab is first opened. */
  getScreen(): ComponentType
  /** The tab is there only while this flag has this value. */
  flag?: { key: FlagKey; is: boolean }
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
    name: 'SendOffers',
    flag: { key: 'MOB_SEND_OFFERS', is: true },
    getScreen: () => SendOffersScreenRouter,
    button: (state) => <SendOffersTabButton {...state} />,
    unmountWhenLeft: true,
    hidesTabBar: [
      'SendOffersByMarketplace',
      'SendOffersByMarketplaceField',
      'OffersStatusByMarketplace',
      'MarketplaceConnections',
      'MarketplaceConnection',
      'MarketplaceConnectionSettings',
    ],
  },
  {
    name: 'Analytics',
    flag: { key: 'MOB_SEND_OFFERS', is: false },
    getScreen: () => AnalyticsScreenRouter,
    button: (state) => (
      <TabButton
        {...state}
        label="Analytics"
        iconName="bar-chart"
        action="analytics"
        testID="analytics-tab-btn"
      />
    ),
    hidesTabBar: ['TralixLabels'],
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
    hidesTabBar: ['Analytics', 'AnalyticsLabelsFilter', 'Labels', 'Templates'],
  },
  { name: 'SaleDetection', getScreen: () => SaleDetectionScreenRouter, hidesTabBar: 'always' },
]
