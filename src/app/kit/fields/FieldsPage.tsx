import { FormProvider, useForm } from 'react-hook-form'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { FieldRouter } from '#/forms/FieldRouter'
import { SampleForm } from './SampleForm'
import { SampleStores } from './SampleStores'

/** Every kind of field in all its states, in a form whose rows open their editors. */
export function FieldsPage() {
  return (
    <FormProvider {...useForm()}>
      <SampleStores>
        <Stack.Navigator screenOptions={{ ...defaultScreenOptions, title: 'Fields' }}>
          <Stack.Screen name="ItemHome" component={SampleForm} />
          <Stack.Screen name="Field" component={FieldRouter} />
        </Stack.Navigator>
      </SampleStores>
    </FormProvider>
  )
}
