/*
 * Runs the Vestiaire brand and category effects in a form with fake look-ups, changes a general
 * value and checks what the copy then holds. A copy may follow only if it equals the look-up of
 * the value with which the form was opened.
 */
import { act } from '@testing-library/react-native'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { useVestiaireOverrides } from './useVestiaireOverrides'
import { vcBrandName, vcCategoryName } from './vestiaireCopies'

// The fake catalogue puts 'vc-' before what it is asked. The general 'Old' gives 'vc-Old', so a
// copy with that value was following, while 'Own' is the seller's choice.
jest.mock('./useOverrideStaticData', () => ({
  useLookUpMappers: () => ({
    brand: () => async (brand: string) =>
      brand === 'Unreachable' ? Promise.reject(new Error('Down')) : `vc-${brand}`,
    // Undefined is an answer, namely that there is no counterpart, and it empties the copy. A
    // rejection, as for 'Unreachable', leaves the copy alone.
    category: () => async (category?: { id: string }) =>
      category && category.id !== 'unknown' ? { id: `vc-${category.id}` } : undefined,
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
  // The hook debounces the general value, so the look-up starts only after the clock moves. The
  // async form also lets the look-up's promises settle.
  await act(() => jest.advanceTimersByTimeAsync(200))

  expect(form.getValues(vcBrandName)).toBe(expected)
})

test.each([
  ['follows', { id: 'vc-coats' }, 'boots', { id: 'vc-boots' }],
  ['is emptied when the new one has no counterpart', { id: 'vc-coats' }, 'unknown', ''],
  ['stays as the seller changed it', { id: 'own' }, 'boots', { id: 'own' }],
])("Vestiaire's category %s", async (_, categoryV2, id, expected) => {
  const { form } = await renderInForm(useVestiaireOverrides, {
    generalDetails: { categoryV2: { id: 'coats' } },
    listings: { vestiaire: { overrides: { categoryV2 } } },
  })

  await act(() => form.setValue('generalDetails.categoryV2', { id }))
  await act(() => jest.advanceTimersByTimeAsync(200))

  expect(form.getValues(vcCategoryName)).toEqual(expected)
})
