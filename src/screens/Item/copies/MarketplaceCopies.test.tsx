/*
 * Tests that marketplace copies of general fields still follow edits made before the component
 * doing that work has mounted. The form is edited while the phone counts as busy, a save is
 * started and must stay pending, and then the phone is freed. After that the save has to finish
 * and the copies have to hold the new values.
 */
import { act } from '@testing-library/react-native'
import type { PropsWithChildren, ReactNode } from 'react'
import { useBeforeSave, useWaitForValues } from '#/forms/values/beforeSave'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { ItemStateContext } from '#/item/store/itemContexts'
import { MarketplaceCopies } from './MarketplaceCopies'

/**
 * A mutable object, read at render time, lets the test free the phone midway. Jest lets its
 * hoisted mock factories refer to outer variables whose names begin with "mock".
 */
const mockPhone = { isBusy: true }
/**
 * The mapped name shows its source: "Acme" for depop becomes "Acme (depop)", so a copy can be told
 * from a brand typed by hand.
 */
const mockBrands = {
  brandMapper: (marketplace: string) => async (brand: string) => `${brand} (${marketplace})`,
}
const mockCategories = { categoryMapper: () => async () => undefined }

// Stands in for the delayed rendering: the meanwhile content while busy, the children afterwards.
jest.mock('#/components/layout/BelowTheFold', () => ({
  BelowTheFold: ({ children, meanwhile }: { children: ReactNode; meanwhile: ReactNode }) =>
    mockPhone.isBusy ? meanwhile : children,
}))
jest.mock('#/core/http/HTTPClientContext', () => ({ useApiClient: () => undefined }))
jest.mock('#/marketplaces/brands/useBrandAPI', () => ({ useBrandAPI: () => mockBrands }))
jest.mock('#/marketplaces/categories/useCategoryAPI', () => ({ useCategoryAPI: () => mockCategories }))
// Hands the general size through unchanged under the id "Size", which together with category 7
// makes the key '7_Size' below.
jest.mock('#/marketplaces/sizes/sizeServices', () => ({
  getSizeMapper: async (_: unknown, { size }: { size: { option: object } }) => ({
    size: { id: 'Size', option: size.option },
  }),
}))

const size = (value: string) => ({ option: { label: value, value }, scale: '', categoryId: 'coats' })
const COATS = { id: '7', path: ['7'], displayName: 'Coats', displayPath: ['Coats'] }

/**
 * Mounts the component under test beside the hook, inside the context of a new item.
 */
function Provider({ children }: PropsWithChildren) {
  return (
    <ItemStateContext value={{ status: 'new' }}>
      <MarketplaceCopies />
      {children}
    </ItemStateContext>
  )
}

it('what changes on a busy phone before the copies follow reaches them, and a save waits for it', async () => {
  const { form, result, rerender } = await renderInForm(
    () => {
      useBeforeSave(async () => [])
      return useWaitForValues()
    },
    {
      generalDetails: { title: 'Coat', brand: 'Acme', quantity: '1', size: size('M') },
      listings: {
        ebay: { overrides: { title: 'Coat' } },
        etsy: { overrides: { title: 'Warm coat' } },
        depop: { overrides: { brand: 'Acme (depop)' } },
        vestiaire: { overrides: { brand: 'Acme (vestiaire)' } },
        mercari: { overrides: { categoryV2: COATS }, categorySpecifics: { '7_Size': 'M' } },
      },
    },
    { Provider },
  )
  // The three edits fall in the busy phase, when the children that copy values are not mounted.
  await act(() => form.setValue('generalDetails.title', 'Cape'))
  await act(() => form.setValue('generalDetails.brand', 'Apex'))
  await act(() => form.setValue('generalDetails.size', size('L')))
  const onSaved = jest.fn()
  // Not awaited, since the promise cannot settle before the phone is free.
  void result.current().then(onSaved)
  // Lets pending promises run, so the next check shows a save that really waits and not one that
  // had no time to finish.
  await act(async () => {})
  expect(onSaved).not.toHaveBeenCalled()

  mockPhone.isBusy = false
  // Changing the plain object triggers no render, so one is forced here.
  await rerender(undefined)
  await act(async () => {})
  expect(onSaved).toHaveBeenCalledWith([])
  // Copies equal to the old general value, or to its mapping, follow the edit. Etsy's "Warm coat"
  // differed from "Coat" and so stays, and Mercari's size goes from M to L.
  expect(form.getValues('listings')).toMatchObject({
    ebay: { overrides: { title: 'Cape' } },
    etsy: { overrides: { title: 'Warm coat' } },
    depop: { overrides: { brand: 'Apex (depop)' } },
    vestiaire: { overrides: { brand: 'Apex (vestiaire)' } },
    mercari: { categorySpecifics: { '7_Size': 'L' } },
  })
})
