import { FormProvider, useForm } from 'react-hook-form'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { FieldRouter } from '#/forms/FieldRouter'
import { SizeCopies } from '#/forms/size/SizeCopies'
import { SizesProvider } from '#/forms/size/SizesProvider'
import { CategorySpecificsProvider } from '#/forms/specifics/store/CategorySpecificsProvider'
import { SampleForm } from './SampleForm'

/** Every kind of field in all its states, in a form whose rows open their editors. */
export function FieldsPage() {
  return (
    <FormProvider {...useForm()}>
      <SizesProvider>
        <CategorySpecificsProvider>
          <SizeCopies />
          <Stack.Navigator screenOptions={{ ...defaultScreenOptions, title: 'Fields' }}>
            <Stack.Screen name="ItemHome" component={SampleForm} />
            <Stack.Screen name="Field" component={FieldRouter} />
          </Stack.Navigator>
        </CategorySpecificsProvider>
      </SizesProvider>
    </FormProvider>
  )
}
