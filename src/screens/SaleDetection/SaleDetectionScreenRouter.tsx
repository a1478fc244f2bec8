/*
 * Sets up the navigation stack for Sale Detection: the list of sales first, and the form for a
 * sale's details on top of it. The header of the list carries a back button and a button that
 * opens the sort settings through the store.
 */
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { createBackButton } from '#/components/navigation/createBackButton'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { MarkAsSoldRouter } from '#/screens/Sales/markAsSold/MarkAsSoldRouter'
import { SaleDetectionScreen } from './SaleDetectionScreen'
import { useSaleDetectionActions } from './store/saleDetectionContexts'

/**
 * The press goes through an arrow function so that its event does not reach the toggle as an
 * argument.
 */
function SortButton() {
  const { toggleSettingsPopUp } = useSaleDetectionActions()
  return (
    <Container paddingH="x4">
      <Icon name="settings" size={24} accessibilityLabel="Sort by" onPress={() => toggleSettingsPopUp()} />
    </Container>
  )
}

/**
 * The list is the first screen of this stack, so going back from it is passed on to the navigator
 * around it.
 */
export function SaleDetectionScreenRouter() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions}>
      <Stack.Screen
        name="SaleDetectionHome"
        component={SaleDetectionScreen}
        options={({ navigation }) => ({
          title: 'Latest Sale Detection',
          headerLeft: createBackButton({ forceAllowGoBack: true, onPress: navigation.goBack }),
          // Drawn in the navigator's header, outside the screen component, so the store's provider
          // has to enclose the whole navigator.
          headerRight: () => <SortButton />,
        })}
      />
      <Stack.Screen
        name="SaleDetectionDetails"
        getComponent={() => MarkAsSoldRouter}
        options={{ headerShown: false, animation: 'fade' }}
      />
    </Stack.Navigator>
  )
}
