/*
 * Renders the real container around a small tree of screens and checks where a link leads, both
 * when it starts the app and when it reaches the running app.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render, screen } from '@testing-library/react-native'
import { Linking, Text } from 'react-native'
import { AppNavigationContainer } from './AppNavigationContainer'

jest.mock('#/core/services/monitoring')

const Stack = createNativeStackNavigator()

const Home = () => <Text>Home</Text>
const Sales = () => <Text>Sales</Text>

/**
 * The screens are nested so that 'Sales' shows only if a link gets through all three navigators.
 */
const SaleDetection = () => (
  <Stack.Navigator>
    <Stack.Screen name="SaleDetectionHome" component={Sales} />
  </Stack.Navigator>
)

const SignedIn = () => (
  <Stack.Navigator>
    <Stack.Screen name="Inventory" component={Home} />
    <Stack.Screen name="SaleDetection" component={SaleDetection} />
  </Stack.Navigator>
)

describe.each(['starts the app', 'arrives later'])('a link that %s', (moment) => {
  // The second link carries a `screen` parameter and a stray '%', which `decodeURIComponent` would
  // throw on; neither may change the target.
  it.each([
    ['tralix://app/sales', 'Sales'],
    ['tralix://app/sales/?screen=Nowhere&%', 'Sales'],
    ['tralix://app/offers', 'Home'],
    ['tralix://app/constructor', 'Home'],
    ['tralix://connect/success', 'Home'],
  ])('%s shows %s', async (url, text) => {
    // In development the library complains of a link whose screen is missing.
    jest.spyOn(console, 'error').mockImplementation()
    // Null stands for a start without a link, so the tree opens on Home.
    jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(moment === 'starts the app' ? url : null)
    const listen = jest.spyOn(Linking, 'addEventListener')
    await render(
      <AppNavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="AuthenticatedStack" component={SignedIn} />
        </Stack.Navigator>
      </AppNavigationContainer>,
    )
    await screen.findByText(/Home|Sales/)
    // Calls the handler that was last registered with `Linking`, as the platform does for a new
    // link.
    if (moment === 'arrives later') await act(() => listen.mock.lastCall?.[1]({ url }))

    expect(screen.getByText(text)).toBeOnTheScreen()
  })
})
