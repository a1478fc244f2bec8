/*
 * Checks which popup view is left when a listing action ends, and whether a review is asked for.
 * One rendered hook joins the real dispatcher, the delist-all action, the form and the popup
 * state, while the API, the save and the review are mocks. Each test opens an item, arranges the
 * mocks, runs actions inside act and then reads the current view, where undefined means a closed
 * sheet.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { FormProvider, useForm, useFormContext } from 'react-hook-form'
import { of } from 'rxjs'
import { ValidationError } from 'yup'
import { PopupProvider } from '#/components/Popup/PopupProvider'
import { usePopupActions, usePopupState } from '#/components/Popup/popupContexts'
import { CategorySpecificsProvider } from '#/forms/specifics/store/categorySpecificsStore'
import { initialValue } from '#/item/listing/delistAll'
import { ItemStateContext } from '#/item/store/itemContexts'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { Item } from '#/model/item/Item'
import { delist, delistRelist, list } from './listingActions'
import { useActionDispatcher } from './useActionDispatcher'
import { useDelistAllAction } from './useDelistAllAction'

/**
 * Jest lifts the jest.mock calls above these constants and lets their factories refer to outer
 * variables only if the names begin with "mock". The factories read them inside functions, so they
 * are not touched before they are set.
 */
const mockAPI = {
  checkListing: jest.fn(),
  getItem: jest.fn(),
  list: jest.fn(),
  delist: jest.fn(),
  delistAll: jest.fn(),
}
const mockSave = jest.fn()
const mockReview = jest.fn()

jest.mock('#/item/useItemAPI', () => ({ useItemAPI: () => mockAPI }))
// The sheet draws no content here, so the tests look at the name of the view in the popup state.
jest.mock('#/components/Popup/ViewContent', () => ({ ViewContent: () => null }))
jest.mock('#/marketplaces/connections/useConnectionsAPI', () => ({ useConnectionsAPI: () => ({}) }))
jest.mock('#/marketplaces/connections/useConnectionState', () => ({
  useMarketplaceConnection: (marketplaceID: string) => ({ marketplaceID, status: 'connected' }),
}))
jest.mock('../form/useSaveItem', () => ({ useSaveItem: () => mockSave }))
jest.mock('../popups/useShowMQModalIfNeeded', () => ({ useShowMQModalIfNeeded: () => () => false }))
jest.mock('../popups/useInAppReview', () => ({
  useInAppReview: () => ({ requestReviewIfNeeded: mockReview }),
}))

async function openItem(onEbay: Partial<Item['listings']['ebay']> = {}) {
  // Clears the calls and also the arranged results of the test before, so it must run ahead of the
  // defaults below. API methods that get no default return undefined, which the actions take as
  // success.
  jest.resetAllMocks()
  const item = { ...getInitFormValues(), itemID: 'coat' }
  Object.assign(item.listings.ebay, onEbay)
  mockSave.mockResolvedValue(item)
  mockAPI.getItem.mockResolvedValue(item)

  // The item state is a fixed value, so it stays 'loaded' with this item whatever the save
  // returns.
  const wrapper = ({ children }: PropsWithChildren) => (
    <ItemStateContext value={{ status: 'loaded', item }}>
      <FormProvider {...useForm()}>
        <CategorySpecificsProvider>
          <PopupProvider>{children}</PopupProvider>
        </CategorySpecificsProvider>
      </FormProvider>
    </ItemStateContext>
  )
  // All parts are read in one hook, so they share the same form and the same popup. Its result has
  // to be read through `current` each time, since every render replaces it.
  const useEditor = () => ({
    dispatch: useActionDispatcher('ebay', 'overview'),
    form: useFormContext(),
    ...useDelistAllAction(),
    ...usePopupActions(),
    ...usePopupState(),
  })
  return (await renderHook(useEditor, { wrapper })).result
}

/**
 * A refusal is a resolved answer with an error message in it, unlike a rejected promise. The two
 * end in different views.
 */
const REFUSED = [{ type: 'error', message: 'No.' }]

test.each([
  ['a listing', list, () => {}, undefined],
  ['a failed save', delist, () => mockSave.mockRejectedValue(new Error()), 'formErrors'],
  ['a refused delisting', delist, () => mockAPI.delist.mockResolvedValue(REFUSED), 'attemptMsgs'],
  ['a refused second step', delistRelist, () => mockAPI.list.mockResolvedValue(REFUSED), 'attemptMsgs'],
])('only a success closes the sheet and asks for a review: %s', async (_, action, arrange, view) => {
  // The mocks are arranged after opening, since opening resets them.
  const editor = await openItem()
  arrange()
  await act(() => editor.current.dispatch(action))

  expect(editor.current.view).toBe(view)
  expect(mockReview).toHaveBeenCalledTimes(view ? 0 : 1)
})

test("a form's own error keeps a listing back, but that of an earlier attempt does not", async () => {
  const editor = await openItem()
  const price = 'listings.ebay.overrides.price'
  // Only the first attempt is rejected, with an error on the price field. The second dispatch must
  // reach the API in spite of it, which makes two calls.
  mockAPI.list.mockRejectedValueOnce(new ValidationError([new ValidationError('Too low', 0, price)]))
  await act(() => editor.current.dispatch(list))
  await act(() => editor.current.dispatch(list))
  expect(mockAPI.list).toHaveBeenCalledTimes(2)

  // This error comes from the form and not from an attempt, so the third dispatch must stop before
  // the API and the count stays at two.
  await act(async () => editor.current.form.setError(price, { type: 'validate', message: 'Too high' }))
  await act(() => editor.current.dispatch(list))
  expect(mockAPI.list).toHaveBeenCalledTimes(2)
  expect(editor.current.view).toBe('formErrors')
})

test('a running action ignores a second one, and its end leaves a newer view open', async () => {
  const editor = await openItem()
  // Held open by hand, so that the first action is still at its delisting step when the second one
  // is dispatched.
  const delisting = Promise.withResolvers<undefined>()
  mockAPI.delist.mockReturnValue(delisting.promise)

  // The dispatch is not awaited, because it cannot end before the promise is resolved below.
  await act(async () => void editor.current.dispatch(delistRelist))
  await act(() => editor.current.dispatch(list))
  await act(async () => editor.current.setView({ view: 'formErrors', props: { errors: REFUSED } }))
  await act(async () => delisting.resolve(undefined))

  // The one call is the relisting step of the first action. Had the second action run as well,
  // there would be two.
  expect(mockAPI.list).toHaveBeenCalledTimes(1)
  expect(editor.current.view).toBe('formErrors')
})

// A listing with an ID can be taken down, one without an ID ends in an error, and a sold one
// leaves nothing to delist, so its status remains 'idle'.
test.each([
  [{ status: { listed: true }, listedID: '1' }, 'success', undefined],
  [{ status: { listed: true }, listedID: '' }, 'error', 'formErrors'],
  [{ status: { sold: true }, listedID: '1' }, 'idle', 'tooltipHelper'],
])(
  'delisting everywhere asks for a review only if it took a listing down: %j',
  async (listing, status, view) => {
    const editor = await openItem(listing)
    const ebay = { status, error: null }
    // The stream emits a single progress value, in which only eBay differs from the initial one,
    // and then completes.
    mockAPI.delistAll.mockReturnValue([of({ ...initialValue(), ebay })])
    await act(async () => editor.current.delistAll?.({ source: 'item_form' }))

    expect(editor.current.view).toBe(view)
    expect(mockReview).toHaveBeenCalledTimes(view ? 0 : 1)
  },
)
