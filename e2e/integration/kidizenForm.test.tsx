/*
 * Renders the Kidizen form sections inside the providers they need and checks how they react when
 * other values change. The form control is created outside React, so the test can write values and
 * errors straight into it and read them back, while the rendered sections subscribe to the same
 * control. Each write is followed by a look at the screen, and later steps build on the values
 * written earlier.
 */
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createFormControl, type FieldValues, FormProvider, useForm } from 'react-hook-form'
import { Stack } from '#/components/navigation/Stack'
import { marketplaceForms } from '#/forms/marketplaces/marketplaceForms'
import { CategorySpecificsProvider } from '#/forms/specifics/store/categorySpecificsStore'
import { ItemStateContext } from '#/item/store/itemContexts'
import { ConnectionsProvider } from '#/marketplaces/connections/ConnectionsProvider'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import { categoryAt } from '../../backend/catalogue/categories'
import { eventually } from './support/itemBench'
import { SignedInProviders } from './support/SignedInProviders'
import { signInNewSeller } from './support/signInNewSeller'

// Its gestures need a runtime that Jest lacks, and these sections have no photos.
jest.mock('#/forms/media/field/PhotoGrid', () => ({}))

const LISTING = 'listings.kidizen'
const ADDRESS = `${LISTING}.marketplaceSpecifics.returnAddress`

// No screen leads to this form, so no browser test can reach it.
test("Kidizen's form follows the category, the weight and the return address", async () => {
  await signInNewSeller()
  const form = createFormControl<FieldValues>({ defaultValues: getInitFormValues() })
  // The entry may be undefined by its type, hence the check before it is rendered below.
  const Sections = marketplaceForms.kidizen
  function Form() {
    return (
      <FormProvider {...useForm({ formControl: form.formControl })}>
        <ItemStateContext value={{ status: 'new' }}>
          <CategorySpecificsProvider>{Sections && <Sections save={jest.fn()} />}</CategorySpecificsProvider>
        </ItemStateContext>
      </FormProvider>
    )
  }
  await render(
    <SignedInProviders>
      <NavigationContainer>
        <ConnectionsProvider>
          <Stack.Navigator>
            <Stack.Screen name="MarketplaceForm" component={Form} />
          </Stack.Navigator>
        </ConnectionsProvider>
      </NavigationContainer>
    </SignedInProviders>,
  )
  // The sections do not appear at once, so nothing is written before their first text is there.
  await eventually(() => screen.getByText('Suggested Shipping Cost:'))
  // Wrapping the write in act lets the re-render finish before the next expectation reads the
  // screen.
  const write = (name: string, value: unknown) => act(async () => form.setValue(name, value))

  await write(`${LISTING}.overrides.categoryV2`, categoryAt('Kids > Clothing > Tops', 'kidizen'))
  await eventually(() => screen.getByLabelText('Gender View'))

  // 0 pounds and 12 ounces stay below 16 ounces, which selects the cheapest text checked here.
  await write(`${LISTING}.overrides.weight`, { pounds: '0', ounces: '12' })
  expect(screen.getByText('$5.50 (Under 16oz / Medium)')).toBeTruthy()

  // One filled part makes the whole address required, so the star is looked for on a field that
  // was not touched.
  await write(`${ADDRESS}.city`, 'Portland')
  await act(async () => form.setError(`${ADDRESS}.state`, { message: 'State is a required field' }))
  expect(screen.getByLabelText('Full Name View')).toHaveTextContent(/\*/)
  expect(screen.getByText('State is a required field')).toBeTruthy()
  // Emptying the only filled part makes the address optional again. The error on the state must go
  // with it, or it would complain about a field that is no longer required.
  await write(`${ADDRESS}.city`, '')
  expect(screen.getByLabelText('Full Name View')).not.toHaveTextContent(/\*/)
  expect(screen.queryByText('State is a required field')).toBeNull()

  await fireEvent.press(screen.getByText('Bundle-only item'))
  // Ticking the bundle-only row stores true under canBePurchasedAlone, the value that the handler
  // sends to the site as '0'.
  expect(form.getValues(`${LISTING}.marketplaceSpecifics.canBePurchasedAlone`)).toBe(true)
})
