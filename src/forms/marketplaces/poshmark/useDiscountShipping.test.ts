import { act } from '@testing-library/react-native'
import { useOptionSource } from '#/forms/fields/dropdown/useOptionSource'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { getDiscountShipping } from '#/marketplaces/adapters/poshmark/shippingDiscounts'
import { useDiscountShipping } from './useDiscountShipping'

jest.mock('#/marketplaces/adapters/poshmark/shippingDiscounts')
jest.mock('#/marketplaces/connections/useConnectionState', () => ({
  useMarketplaceConnection: () => ({ user: { id: 'seller' } }),
}))

test('a typed price asks for its discounts once, and those of an older price are dropped', async () => {
  jest.useFakeTimers()
  const answerFor = new Map<string, () => void>()
  const asked = jest.mocked(
    getDiscountShipping as (query: { listingPrice: string; userId: string }) => Promise<unknown>,
  )
  asked.mockImplementation(
    ({ listingPrice }) =>
      new Promise((resolve) =>
        answerFor.set(listingPrice, () => resolve({ options: [{ value: listingPrice }] })),
      ),
  )
  const { form, result } = await renderInForm(
    () => useOptionSource(useDiscountShipping(), { search: '', values: [] }).answer?.options,
    { listings: { poshmark: { overrides: { price: '40' } } } },
  )

  for (const price of ['1', '12', '125']) {
    await act(async () => form.setValue('listings.poshmark.overrides.price', price))
    await act(() => jest.advanceTimersByTime(300))
  }
  await act(() => jest.advanceTimersByTime(1000))
  expect(asked.mock.calls.map(([{ listingPrice }]) => listingPrice)).toEqual(['40', '125'])

  for (const price of ['125', '40']) await act(async () => answerFor.get(price)?.())
  expect(result.current).toEqual([{ value: '125' }])
})
