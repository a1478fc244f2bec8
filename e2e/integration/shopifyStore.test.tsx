import { NavigationContainer } from '@react-navigation/native'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { View } from 'react-native'
import { Stack } from '#/components/navigation/Stack'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { MarketplaceConnection } from '#/screens/Connections/login/MarketplaceConnection'
import { MarketplaceConnectionSettings } from '#/screens/Connections/login/MarketplaceConnectionSettings'
import { controls } from '../support/controls'
import { SignedInProviders } from './support/SignedInProviders'
import { signInNewSeller } from './support/signInNewSeller'

const PATIENCE = { timeout: 20_000 }

const mockWebView = jest.fn((_props: { source: { uri: string } }) => <View />)
// The arrow function delays the lookup of mockWebView until something renders. Jest moves this
// call above the imports, where the constant has no value yet, so it can't be passed directly.
jest.mock('react-native-webview', () => ({ WebView: (props: never) => mockWebView(props) }))

test("a Shopify store's address is checked and stored in the newer form before its log-in opens", async () => {
  const seller = await signInNewSeller()
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen
          name="MarketplaceConnectionSettings"
          component={MarketplaceConnectionSettings}
          initialParams={{ marketplaceID: 'shopify' }}
        />
        <Stack.Screen name="MarketplaceConnection" component={MarketplaceConnection} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: SignedInProviders },
  )
  async function submit(address: string) {
    // The field is awaited because the screen appears only once the seller's profile has loaded.
    await fireEvent.changeText(await screen.findByLabelText(/Store URL/, {}, PATIENCE), address)
    await fireEvent.press(screen.getByTestId('save-store-url-btn'))
  }

  await submit('')
  await screen.findByText('Please enter a Shopify store URL to connect', {}, PATIENCE)
  await submit('https://example.com/admin')
  await screen.findByText(/Please enter a valid Shopify store URL/, {}, PATIENCE)

  // The older form carries the store's name as a subdomain. Here 'attic.' is put in front of the
  // host, and the name comes back as /store/attic/ under the admin address.
  await submit(`${marketplaceOrigins['shopify-shops'].replace('//', '//attic.')}/admin`)
  await waitFor(() => expect(mockWebView).toHaveBeenCalled(), PATIENCE)
  const adminStoreUrl = `${marketplaceOrigins['shopify-admin']}/store/attic/`
  // The first render counts: the log-in must open at the converted address from the start, not
  // switch to it later.
  expect(mockWebView.mock.calls[0]?.[0].source.uri).toBe(adminStoreUrl)
  expect(await controls.getDocument(seller, `users/${seller.uid}/meta/settings`)).toMatchObject({
    shopify: { adminStoreUrl },
  })
})
