import { NavigationContainer } from '@react-navigation/native'
import { render, screen, userEvent } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { Btn } from '#/components/BaseElements/Btn'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { TabBarButton } from './TabBarButton'
import { TabButton } from './TabButton'
import { TabsStackComponent } from './TabsStackComponent'
import type { Tab } from './tabs'

const mockTrack = jest.fn()
/**
 * Counts how often the inventory is drawn, to show that its tab neither remounts nor redraws while
 * others open.
 */
const drawInventory = jest.fn()

function Inventory() {
  const { navigate } = useAppNavigation()
  drawInventory()
  return <Btn text="Open the jacket" onPress={() => navigate('Item', { itemID: 'jacket' })} />
}

/**
 * State keeps the value of the first drawing. Were the tab not unmounted on leaving, the second
 * visit would still say "Leave jacket".
 */
function Item({ route }: { route?: { params?: { itemID?: string } } }) {
  const [openedOn] = useState(route?.params?.itemID ?? 'a new item')
  return <Btn text={`Leave ${openedOn}`} onPress={useAppNavigation().goBack} />
}

const Settings = () => <Text>The menu</Text>

const mockTabs: Tab[] = [
  { name: 'Inventory', screen: Inventory },
  {
    name: 'SendOffers',
    flag: { key: 'MOB_SEND_OFFERS', is: true },
    screen: Settings,
    button: (state) => <TabButton {...state} label="Send Offers" iconName="dollar-fly" action="offers" />,
  },
  {
    name: 'Item',
    screen: Item,
    button: () => <TabBarButton />,
    unmountWhenLeft: true,
    hidesTabBar: 'always',
  },
  {
    name: 'Settings',
    screen: Settings,
    button: (state) => <TabButton {...state} label="Settings" iconName="settings" action="settings" />,
  },
]

jest.mock('#/core/analytics/useProductAnalytics', () => ({
  useProductAnalytics: () => ({ track: mockTrack }),
}))
jest.mock('#/core/session/userContexts', () => ({
  useUserSelectors: () => ({ crossEnvUserId: () => 'robin' }),
}))
// `useTabs` yields no tabs until the flags are known; this makes the bar appear at the first
// render.
jest.mock('#/core/flags/useFlagsReady', () => ({ useFlagsReady: () => true }))
// Jest lifts this call above the imports, when `mockTabs` has no value yet. The getter puts off
// reading it until a component asks for `tabs`.
jest.mock('./tabs', () => ({
  get tabs() {
    return mockTabs
  },
}))

const press = (role: 'tab' | 'button', name: string) => userEvent.press(screen.getByRole(role, { name }))

beforeEach(async () => {
  mockTrack.mockReset()
  drawInventory.mockReset()
  await render(
    <NavigationContainer>
      <TabsStackComponent />
    </NavigationContainer>,
  )
})

it('opens a new item without the tab bar right after another item, and does not draw the inventory again', async () => {
  await press('button', 'Open the jacket')
  await press('button', 'Leave jacket')
  await press('tab', 'New Item')

  expect(screen.getByText('Leave a new item')).toBeOnTheScreen()
  expect(screen.queryByRole('tab')).toBeNull()
  // Compares all calls, so it also shows that opening the jacket from the inventory sends no
  // navigation event.
  expect(mockTrack.mock.calls).toEqual([
    ['Navigation Bar Clicked', { action: 'new_item', platform: 'mobile' }],
    ['Create New Button Clicked', { source: 'navigation' }],
  ])
  expect(drawInventory).toHaveBeenCalledTimes(1)
})

it('opens a tab although tracking fails', async () => {
  // `useTabTracking` catches this error, and the press goes on to `open`.
  mockTrack.mockImplementation(() => {
    throw new Error('No analytics')
  })
  await press('tab', 'Settings')
  expect(screen.getByText('The menu')).toBeOnTheScreen()
})

it('leaves out a tab whose flag is off', () => {
  expect(screen.queryByRole('tab', { name: 'Send Offers' })).toBeNull()
})
