/*
 * Sets up the inventory's own stack, with the item list as the first screen and the label filter
 * as the second. The list hides the navigator's header because it draws a search header itself,
 * while the label screen keeps it for the title and the back button.
 */
import { laterComponent } from '#/components/loaders/laterComponent'
import { createBackButton } from '#/components/navigation/createBackButton'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { laterPart } from '#/core/parts/laterPart'
import { InventoryScreen } from './InventoryScreen'

/**
 * The import stands inside a function, so the module is not requested until that function is
 * called; the second argument picks the component out of it.
 */
const LabelFilterSelector = laterComponent(
  laterPart(() => import('./filters/LabelFilterSelector')),
  (part) => part.LabelFilterSelector,
)

export function InventoryScreenRouter() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions}>
      <Stack.Screen name="InventoryHome" component={InventoryScreen} options={{ headerShown: false }} />
      <Stack.Screen
        name="TralixLabels"
        component={LabelFilterSelector}
        options={({ navigation }) => ({
          title: 'Tralix Labels',
          headerLeft: createBackButton({
            testID: 'tralix-labels-filter-back-button',
            forceAllowGoBack: true,
            onPress: navigation.goBack,
          }),
        })}
      />
    </Stack.Navigator>
  )
}
