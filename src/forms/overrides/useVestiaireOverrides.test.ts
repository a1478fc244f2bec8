import { act } from '@testing-library/react-native'
import { renderInForm } from '#/forms/values/renderInForm'
import { useVestiaireOverrides } from './useVestiaireOverrides'
import { vcBrandName } from './vestiaireCopies'

jest.mock('./useOverrideStaticData', () => ({
  useLookUpMappers: () => ({
    brand: () => async (brand: string) =>
      brand === 'Unreachable' ? Promise.reject(new Error('Down')) : `vc-${brand}`,
    category: () => async () => undefined,
  }),
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each([
  ['follows', { overrides: { brand: 'vc-Old' } }, 'New', 'vc-New'],
  ['stays as the seller changed it', { overrides: { brand: 'Own' } }, 'New', 'Own'],
  [
    'stays once there is a draft',
    { overrides: { brand: 'vc-Old' }, marketplaceSpecifics: { draftId: '1' } },
    'New',
    'vc-Old',
  ],
  ['stays when the look-up fails', { overrides: { brand: 'vc-Old' } }, 'Unreachable', 'vc-Old'],
])("Vestiaire's brand %s", async (_, vestiaire, brand, expected) => {
  const { form } = await renderInForm(useVestiaireOverrides, {
    generalDetails: { brand: 'Old' },
    listings: { vestiaire },
  })

  await act(() => form.setValue('generalDetails.brand', brand))
  await act(() => jest.advanceTimersByTimeAsync(200))

  expect(form.getValues(vcBrandName)).toBe(expected)
})
