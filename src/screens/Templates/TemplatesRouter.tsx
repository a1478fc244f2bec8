/*
 * Stacks the template list and the template form without headers, because the list draws its own
 * search bar with a back button and the form nests a stack that has headers.
 */
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { TemplateFormRouter } from './form/TemplateFormRouter'
import { TemplatesScreen } from './manager/TemplatesScreen'

export function TemplatesRouter() {
  return (
    <Stack.Navigator screenOptions={{ ...defaultScreenOptions, headerShown: false }}>
      <Stack.Screen name="TemplatesHome" component={TemplatesScreen} />
      <Stack.Screen name="TemplateFormRouter" component={TemplateFormRouter} />
    </Stack.Navigator>
  )
}
