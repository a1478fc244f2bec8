import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { BackHandler } from 'react-native'
import { createBackButton } from './createBackButton'
import { defaultScreenOptions } from './defaultScreenOptions'
import type { RouteParams } from './RouteParams'
import { Stack } from './Stack'

type KeyListener = Parameters<typeof BackHandler.addEventListener>[1]

const container = createNavigationContainerRef<RouteParams>()
const leaveItem = jest.fn()
const Empty = () => null

function Editor({ isUploading }: { isUploading: boolean }) {
  // `ItemHome` is the first screen of its stack, so without `forceAllowGoBack` it would have no
  // back button, and nothing would listen to the key.
  const headerLeft = createBackButton({ forceAllowGoBack: true, disabled: isUploading, onPress: leaveItem })
  return (
    <NavigationContainer ref={container}>
      <Stack.Navigator screenOptions={defaultScreenOptions}>
        <Stack.Screen name="ItemHome" component={Empty} options={{ headerLeft }} />
        <Stack.Screen name="TemplateSelector" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>
  )
}

it("lets Android's back key do what the arrow of the screen in front does", async () => {
  // As on Android: the latest listener is asked first, and a key that none takes closes the app.
  const listeners = new Set<KeyListener>()
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener)
    return { remove: () => void listeners.delete(listener) }
  })
  const event = { type: 'hardwareBackPress', timeStamp: 0 }
  // `some` stops at the first listener that returns true, so earlier ones do not hear the key. The
  // expectation fails if none takes it.
  const pressKey = () => act(() => expect([...listeners].reverse().some((hear) => hear(event))).toBe(true))
  const { rerender } = await render(<Editor isUploading />)

  await act(() => container.navigate('TemplateSelector'))
  await pressKey()
  expect(container.getCurrentRoute()?.name).toBe('ItemHome')

  // While the button is disabled the key must still be taken, which `pressKey` itself checks, but
  // must do nothing.
  await pressKey()
  expect(leaveItem).not.toHaveBeenCalled()

  // A listener that kept the props of the first render would still see a disabled button here.
  await rerender(<Editor isUploading={false} />)
  await pressKey()
  expect(leaveItem).toHaveBeenCalledTimes(1)
})
