/*
 * Checks that typing a price leads to one request after a pause, and that a late answer for an
 * earlier price is ignored. The adapter is mocked with promises that the test settles by hand, so
 * it decides the order of the answers.
 */
import { act } from '@testing-library/react-native'
import { useOptionSource } from '#/forms/fields/dropdown/useOptionSource'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { getDiscountShipping } from '#/marketplaces/adapters/poshmark/shippingDiscounts'
import { useDiscountShipping } from './useDiscountShipping'

jest.mock('#/marketplaces/adapters/poshmark/shippingDiscounts')
/**
 * Jest lifts jest.mock above the other code and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockConnection = { cookies: 'jwt=1', user: { id: 'seller' } }
jest.mock('#/marketplaces/connections/useConnectionState', () => ({
  useMarketplaceConnection: () => mockConnection,
}))

test('a typed price asks for its discounts once, and those of an older price are dropped', async () => {
  jest.useFakeTimers()
  const answerFor = new Map<string, () => void>()
  const asked = jest.mocked(
    getDiscountShipping as (session: object, listingPrice: string) => Promise<unknown>,
  )
  asked.mockImplementation(
    (_, listingPrice) =>
      new Promise((resolve) =>
        answerFor.set(listingPrice, () => resolve({ options: [{ value: listingPrice }] })),
      ),
  )
  const { form, result } = await renderInForm(
    () => useOptionSource(useDiscountShipping(), { search: '', values: [] }).answer?.options,
    { listings: { poshmark: { overrides: { price: '40' } } } },
  )

  // The prices come 300 ms apart, less than the 500 ms they need to settle, so '1' and '12' are
  // never asked for. The pause after the loop lets '125' through.
  for (const price of ['1', '12', '125']) {
    await act(async () => form.setValue('listings.poshmark.overrides.price', price))
    await act(() => jest.advanceTimersByTime(300))
  }
  await act(() => jest.advanceTimersByTime(1000))
  expect(asked.mock.calls.map(([, listingPrice]) => listingPrice)).toEqual(['40', '125'])

  // The newer price is answered first. A source that kept whichever answer came last would end up
  // with '40'.
  for (const price of ['125', '40']) await act(async () => answerFor.get(price)?.())
  expect(result.current).toEqual([{ value: '125' }])
})
