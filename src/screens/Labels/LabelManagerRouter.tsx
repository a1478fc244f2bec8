/*
 * Stacks the label list and the label form, with the list as the first screen. The form gets its
 * label through route parameters, which also decide its title.
 */
import { createBackButton } from '#/components/navigation/createBackButton'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { LabelFormScreen } from './form/LabelFormScreen'
import { LabelManagerScreen } from './manager/LabelManagerScreen'

export function LabelManagerRouter() {
  // Taken outside the navigator rendered below, so it leaves the label stack as a whole.
  const { goBack } = useAppNavigation()
  // Only a label with an id is titled “Edit Label”: `{ name: 'Vintage' }`, sent from a search
  // without results, is a new one.
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions}>
      <Stack.Screen
        name="LabelManager"
        component={LabelManagerScreen}
        options={{
          title: 'Label Manager',
          headerLeft: createBackButton({
            testID: 'labelManager-to-settings-back-button',
            forceAllowGoBack: true,
            onPress: goBack,
          }),
        }}
      />
      <Stack.Screen
        name="LabelForm"
        component={LabelFormScreen}
        options={({ route }) => ({ title: route.params?.label?.id ? 'Edit Label' : 'Add New Label' })}
      />
    </Stack.Navigator>
  )
}
