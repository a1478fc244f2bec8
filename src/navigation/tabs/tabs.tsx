/*
 * Holds the table that drives the signed-in tabs. `useTabs` filters it by flag, the navigator
 * mounts the screens, `TabFrame` reads `unmountWhenLeft`, and the bar takes the buttons and hiding
 * rules from it. Send Offers and Analytics ask for opposite values of one flag, so they take each
 * other's place. All screens but the inventory, on which the app opens, come through a dynamic
 * import.
 */
import type { ComponentType, ReactNode } from 'react'
import { laterComponent } from '#/components/loaders/laterComponent'
import type { RouteName } from '#/components/navigation/RouteParams'
import type { FlagKey } from '#/core/flags/featureFlags'
import { laterPart } from '#/core/parts/laterPart'
import { InventoryScreenRouter } from '#/screens/Inventory/InventoryScreenRouter'
import { SendOffersTabButton } from './SendOffersTabButton'
import { TabBarButton } from './TabBarButton'
import { TabButton, type TabState } from './TabButton'

export interface Tab {
  /**
   * Must be unique, since the bar finds a tab by its name. The link paths in `linking` use these
   * names too, so a renamed tab has to be renamed there.
   */
  name: RouteName
  /**
   * Needs a fixed identity, which it gets by being made once in this table; a component made anew
   * while drawing would be remounted each time.
   */
  screen: ComponentType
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
    screen: InventoryScreenRouter,
    // The spread passes `focused` and `open` on; `action` is the word that analytics receives.
    button: (state) => (
      <TabButton {...state} label="Inventory" iconName="inventory-outline" action="inventory" />
    ),
  },
  {
    name: 'SendOffers',
    flag: { key: 'MOB_SEND_OFFERS', is: true },
    screen: laterComponent(
      laterPart(() => import('#/screens/SendOffers/SendOffersScreenRouter')),
      (part) => part.SendOffersScreenRouter,
    ),
    // A component of its own, because it reads the offers store with a hook, which this plain
    // function may not do.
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
    screen: laterComponent(
      laterPart(() => import('#/screens/Analytics/AnalyticsScreenRouter')),
      (part) => part.AnalyticsScreenRouter,
    ),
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
    screen: laterComponent(
      laterPart(() => import('#/screens/Item/ItemScreen')),
      (part) => part.ItemScreen,
    ),
    // Ignores the state it is offered: the button navigates by itself, with the parameter for a
    // new item.
    button: () => <TabBarButton />,
    unmountWhenLeft: true,
    hidesTabBar: 'always',
  },
  {
    name: 'Import',
    screen: laterComponent(
      laterPart(() => import('#/screens/Import/ImportScreen')),
      (part) => part.ImportScreen,
    ),
    // The tab is unmounted when left, so `TabFrame` also gives it the guards that can hold back a
    // change of tab.
    button: (state) => <TabButton {...state} label="Import" iconName="import" action="import" />,
    unmountWhenLeft: true,
  },
  {
    name: 'Settings',
    screen: laterComponent(
      laterPart(() => import('#/screens/Settings/SettingsScreen')),
      (part) => part.SettingsScreen,
    ),
    // These are routes inside the settings stack, not tabs. `Analytics` here is the page opened
    // from settings; the tab of that name shows the same page as `AnalyticsHome` and keeps its bar
    // there.
    button: (state) => <TabButton {...state} label="Settings" iconName="settings" action="settings" />,
    hidesTabBar: ['Analytics', 'AnalyticsLabelsFilter', 'Labels', 'Templates'],
  },
  {
    name: 'SaleDetection',
    screen: laterComponent(
      laterPart(() => import('#/screens/SaleDetection/SaleDetectionScreenRouter')),
      (part) => part.SaleDetectionScreenRouter,
    ),
    hidesTabBar: 'always',
  },
]
