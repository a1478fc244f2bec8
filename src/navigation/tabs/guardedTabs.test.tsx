/*
 * Checks that an item with unsaved edits stops every listed way of leaving its tab, first keeping
 * the seller there and then letting the move through after saving. The real navigator and router
 * run inside an outer stack; the container ref starts the moves from outside the screens, as a
 * link would.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { useLeaveGuard } from '#/components/leaveGuard/useLeaveGuard'
import type { RouteParams } from '#/components/navigation/RouteParams'
import { Stack } from '#/components/navigation/Stack'
import { DOUBLE_TAP_MS } from '#/components/navigation/useHasSettled'
import { TabsStackComponent } from './TabsStackComponent'

jest.mock('./TabBar', () => ({ TabBar: () => null }))
// The getter reads `mockScreens` when `tabs` is used, since this factory is lifted above that
// constant.
jest.mock('./tabs', () => ({
  get tabs() {
    return [
      { name: 'Inventory', screen: mockScreens.Inventory },
      { name: 'Item', screen: mockScreens.Item, unmountWhenLeft: true },
    ]
  },
}))

const container = createNavigationContainerRef<RouteParams>()
const Empty = () => null
const NO_EDGES = { top: 0, left: 0, right: 0, bottom: 0 }

const mockScreens = {
  Inventory: () => (
    <Stack.Navigator>
      <Stack.Screen name="InventoryHome" component={Empty} />
    </Stack.Navigator>
  ),
  // Guards from its first drawing, and a save that yields true lets the leaving go on.
  Item: function Item() {
    return useLeaveGuard(true, { subject: 'item', save: async () => true }).question
  },
}

/**
 * Goes from the root through the tabs to the inventory's own stack. It is called only when the
 * move is made, as no key exists before rendering.
 */
const inventoryStack = () => container.getRootState()?.routes[0]?.state?.routes[0]?.state?.key

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

// The moves take different routes through the code. Going back and the link reach the router as
// actions; the move inside the other tab reaches it through `getStateForRouteFocus`. Replacing the
// tabs belongs to the outer stack and is no change of tab.
it.each<[string, () => void, string]>([
  ['going back', () => container.goBack(), 'InventoryHome'],
  ['a link', () => container.navigate('AuthenticatedStack', { screen: 'Inventory' }), 'InventoryHome'],
  [
    'a move inside another tab',
    () =>
      container.dispatch({ type: 'NAVIGATE', payload: { name: 'InventoryHome' }, target: inventoryStack() }),
    'InventoryHome',
  ],
  ['replacing the tabs', () => container.dispatch(StackActions.replace('Welcome')), 'Welcome'],
])('holds back %s until the edits are saved', async (_, leave, destination) => {
  async function ask() {
    await act(leave)
    await act(() => jest.advanceTimersByTime(DOUBLE_TAP_MS))
  }
  // With metrics given at the start the provider draws its children at once, without waiting to be
  // measured.
  await render(
    <SafeAreaProvider initialMetrics={{ insets: NO_EDGES, frame: { x: 0, y: 0, width: 390, height: 844 } }}>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="AuthenticatedStack" component={TabsStackComponent} />
          <Stack.Screen name="Welcome" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  )
  await act(() => container.navigate('Item'))
  // Asks the router on trial and discards the result, which must not bring up the question.
  await act(() => container.canGoBack())
  expect(screen.queryByText('Keep Editing')).toBeNull()

  await ask()
  await fireEvent.press(screen.getByText('Keep Editing'))
  expect(container.getCurrentRoute()?.name).toBe('Item')

  // The first refusal is still noted in the state. A second attempt at a change of tab notes a new
  // object, which makes the effect in `GuardedTab` ask again.
  await ask()
  await fireEvent.press(screen.getByText('Save and Leave'))
  expect(container.getCurrentRoute()?.name).toBe(destination)
})
