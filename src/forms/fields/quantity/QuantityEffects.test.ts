/*
 * Sets a quantity in a form with 5 in stock, lets the correction delay pass on fake timers and
 * checks what the field then holds.
 */
import { act } from '@testing-library/react-native'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import type { MarketplaceOrGeneral } from '#/model/marketplaces/marketplaces'
import { QuantityEffects } from './QuantityEffects'

jest.mock('#/core/flags/useIsFlagEnabled', () => ({ useIsFlagEnabled: () => true }))
// Etsy alone counts as sold, so its case tests the reset to 0 and the others test the correction.
jest.mock('#/item/store/itemContexts', () => ({
  useItemSelectors: () => ({ listingStatus: (id: string) => (id === 'etsy' ? 'sold' : 'notListed') }),
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each<[MarketplaceOrGeneral, unknown, string]>([
  ['general', '', '1'],
  ['general', '0', '0'],
  ['poshmark', '7', '5'],
  ['poshmark', '3', '3'],
  ['poshmark', '', '1'],
  ['mercari', '3', '1'],
  ['mercari', '5', '5'],
  ['mercari', '', ''],
  ['etsy', '2', '0'],
])('with 5 in stock and Etsy sold, a %s quantity of %j ends as %j', async (marketplaceID, typed, mended) => {
  const name =
    marketplaceID === 'general' ? 'generalDetails.quantity' : `listings.${marketplaceID}.overrides.quantity`
  // Mercari stands for a field limited to one: 3 falls back to 1, while 5 stays because it equals
  // the stock.
  const { form } = await renderInForm(
    () => QuantityEffects({ name, marketplaceID, allowMultiQuantity: marketplaceID !== 'mercari' }),
    { generalDetails: { quantity: '5' } },
  )

  await act(() => form.setValue(name, typed))
  // As long as `CORRECTION_DELAY`, so that the debounced value catches up with the typed one.
  await act(() => jest.advanceTimersByTime(700))

  expect(form.getValues(name)).toBe(mended)
})
