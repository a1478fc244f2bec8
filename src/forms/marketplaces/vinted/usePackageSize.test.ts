/*
 * Checks that `usePackageSize` ignores answers that have been overtaken, and that a failure
 * empties the sizes but not the stored choice. The fetch is replaced by promises which the test
 * settles by hand, so it can answer requests out of order.
 */
import { act } from '@testing-library/react-native'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { fetchPackageSizes } from '#/marketplaces/adapters/vinted/fetchPackageSizes'
import { usePackageSize } from './usePackageSize'

jest.mock('#/marketplaces/adapters/vinted/fetchPackageSizes')
/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockConnection = { status: 'connected', cookies: 'session=1', user: { id: 'seller' } }
jest.mock('#/marketplaces/connections/useConnectionState', () => ({
  useMarketplaceConnection: () => mockConnection,
}))

const COATS = { id: '12', path: ['12'], displayName: 'Coats', displayPath: ['Coats'], isLeaf: true }
const size = (value: number, label: string) => ({ value, label, helper: undefined })

test('only the answer for the present category and price counts', async () => {
  // One entry per request, in the order they were made.
  const answers: PromiseWithResolvers<ReturnType<typeof size>[]>[] = []
  jest.mocked(fetchPackageSizes).mockImplementation(() => {
    const answer = Promise.withResolvers<ReturnType<typeof size>[]>()
    answers.push(answer)
    return answer.promise
  })
  const { form, result } = await renderInForm(usePackageSize, {
    listings: { vinted: { overrides: { price: '40' }, categorySpecifics: { '12_packageSizeId': 5 } } },
  })
  const write = (field: string, value: unknown) =>
    act(async () => form.setValue(`listings.vinted.overrides.${field}`, value))
  // The form has a price but no category yet, so nothing may have been requested.
  expect(answers).toEqual([])

  // Request 0 is for price 40 and request 1 for price 45. The newer is answered first; the late
  // "Small" must then change nothing.
  await write('categoryV2', COATS)
  await write('price', '45')
  await act(async () => answers[1]?.resolve([size(5, 'CUSTOM')]))
  await act(async () => answers[0]?.resolve([size(1, 'Small')]))
  expect(result.current).toMatchObject({ sizes: [{ value: 5 }], isCustomSelected: true })

  await write('price', '450')
  await act(async () => answers[2]?.reject(new Error('Unreadable')))
  expect(result.current).toMatchObject({
    sizes: [],
    failure: expect.stringContaining('Please click "Retry"'),
  })
  // Size 5 is no longer on offer after the failure, but the form must keep it.
  expect(form.getValues('listings.vinted.categorySpecifics')).toEqual({ '12_packageSizeId': 5 })
})
