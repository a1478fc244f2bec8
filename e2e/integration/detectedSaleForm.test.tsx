/*
 * Opens a detected sale in the sale form, saves it and checks the item as stored. Each case adds
 * an item with a quantity of 2 and its own Etsy sales, mounts the form in a small navigation stack
 * and goes to it by event id. Saving must lead back to the list and leave one sale with that
 * event.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import type { RouteParams } from '#/components/navigation/RouteParams'
import { Stack } from '#/components/navigation/Stack'
import { PopupProvider } from '#/components/Popup/PopupProvider'
import { ConnectionsProvider } from '#/marketplaces/connections/ConnectionsProvider'
import { MarkAsSoldRouter } from '#/screens/Sales/markAsSold/MarkAsSoldRouter'
import { eventually, itemBench } from './support/itemBench'
import { SignedInProviders } from './support/SignedInProviders'

// Its gestures need a runtime that Jest lacks, and a sale has no photos.
jest.mock('#/forms/media/field/PhotoGrid', () => ({}))

/**
 * `SafeAreaProvider` renders its children only once it knows the insets, and no native side
 * measures them under Jest.
 */
const SCREEN = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}
const DETECTED = { id: 'first', source: 'saleEvent', event_id: 'bought', marketplace: 'etsy', price_sold: 80 }
/**
 * Stands in as the screen to return to after saving.
 */
const List = () => null

// A sale with a quantity has already taken its stock, so 2 stays 2. Without a quantity, or without
// a record, saving takes one and leaves 1. The case without a record ends at a price of 100
// instead of the detected 80.
test.each([
  ['that has had its stock taken', [{ ...DETECTED, quantity: 1 }], '2', { id: 'first', price_sold: 80 }],
  ['without a quantity', [DETECTED], '1', { id: 'first', price_sold: 80 }],
  ['of which the item has no record', [], '1', { price_sold: 100 }],
])('a detected sale %s is found by its event and completed once', async (_, sales, stockAfter, sale) => {
  const bench = await itemBench()
  const item = await bench.addItem({ 'generalDetails.quantity': '2', 'listings.etsy.sales': sales })
  const navigation = createNavigationContainerRef<RouteParams>()
  await render(
    <SafeAreaProvider initialMetrics={SCREEN}>
      <SignedInProviders>
        <NavigationContainer ref={navigation}>
          <ConnectionsProvider>
            <PopupProvider>
              <Stack.Navigator screenOptions={defaultScreenOptions}>
                <Stack.Screen name="SaleDetectionHome" component={List} />
                <Stack.Screen name="SaleDetectionDetails" component={MarkAsSoldRouter} />
              </Stack.Navigator>
            </PopupProvider>
          </ConnectionsProvider>
        </NavigationContainer>
      </SignedInProviders>
    </SafeAreaProvider>,
  )
  // Navigating before the container is ready would have no effect.
  await eventually(() => expect(navigation.isReady()).toBe(true))

  await act(() =>
    navigation.navigate('SaleDetectionDetails', {
      formType: 'sale_detection',
      editMode: true,
      itemID: item.itemID,
      marketplaceID: 'etsy',
      eventId: 'bought',
    }),
  )
  await eventually(() => screen.getByText('Red wool coat'))
  // The form opens in edit mode, yet a detected sale must offer no deletion.
  expect(screen.queryByText('Delete')).toBeNull()
  await fireEvent.press(screen.getByText('Save Sale Details'))

  await eventually(() => expect(navigation.getCurrentRoute()?.name).toBe('SaleDetectionHome'))
  // The sales must match in number too, so a second record of the same event would fail.
  expect(await bench.stored(item)).toMatchObject({
    generalDetails: { quantity: stockAfter },
    listings: { etsy: { sales: [{ ...sale, event_id: 'bought', quantity: 1 }] } },
  })
})
