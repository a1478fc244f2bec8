/*
 * Tests the popup views through the real provider and the real map of views, so that opening,
 * replacing and closing are covered along with the content. Marketplace handlers, connections, the
 * user agent and navigation are mocked. Time is faked, because a popup takes touches only after a
 * short delay, and the helpers step over that delay before a test presses a button.
 */
import { act, renderHook, screen, userEvent } from '@testing-library/react-native'
import { DOUBLE_TAP_MS } from '#/components/navigation/useHasSettled'
import { PopupProvider } from '#/components/Popup/PopupProvider'
import type { PopupRequest } from '#/components/Popup/PopupViewProps'
import { PopupViewsContext, usePopupActions } from '#/components/Popup/popupContexts'
import { TralixError } from '#/core/errors/TralixError'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { popupViews } from './popupViews'

/**
 * Jest lifts the jest.mock calls above these constants and lets a factory refer to outside
 * variables when their names begin with `mock`. The factories read them inside functions, so they
 * are set by the time they are used.
 */
const mockHandler = { getMarkAsListedData: jest.fn() }
/**
 * Changed in place by the last test, which puts `status` back to "connected" before it goes on.
 */
const mockConnection = { status: 'connected', cookies: 'session=1' }
const mockNavigation = { navigate: jest.fn() }

jest.mock('#/marketplaces/handler/useMarketplaceHandlers', () => ({
  useMarketplaceHandler: () => mockHandler,
}))
jest.mock('#/marketplaces/connections/knownConnection', () => ({
  knownConnection: async () => mockConnection,
}))
jest.mock('#/marketplaces/connections/userAgent', () => ({
  getMarketplaceDeviceUserAgent: async () => 'Phone',
}))
jest.mock('#/components/navigation/useAppNavigation', () => ({ useAppNavigation: () => mockNavigation }))

/**
 * Passes the delay in which a new view ignores touches; a press before that would have no effect.
 */
const settle = () => act(() => jest.advanceTimersByTime(DOUBLE_TAP_MS))

/**
 * Opens the requests one after another, so the last one is on show, and returns the popup actions
 * for tests that change the view later.
 */
async function show(...requests: PopupRequest[]) {
  const { result } = await renderHook(usePopupActions, {
    wrapper: ({ children }) => (
      <PopupViewsContext value={popupViews}>
        <PopupProvider>{children}</PopupProvider>
      </PopupViewsContext>
    ),
  })
  // A separate act for each request makes each view render before the next replaces it.
  for (const request of requests) await act(() => result.current.setView(request))
  await settle()
  return result.current
}

/**
 * Finds the button by its accessible name and fails when there is none, so a press also proves
 * that the button is there.
 */
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }))

beforeEach(() => jest.useFakeTimers())
// Gives the real clock back, so that faked time does not leak out of a test.
afterEach(() => jest.useRealTimers())

// The first request must leave nothing behind, and one press on Close must reach `onClose` exactly
// once.
it('shows the last view alone, and tells it once when the seller closes it', async () => {
  const onClose = jest.fn()
  await show(
    { view: 'listing', props: { action: 'Listing' } },
    { view: 'formErrors', props: { errors: [{ message: 'Brand is required' }], onClose } },
  )
  expect(screen.queryByText('Listing...')).toBeNull()

  await press('Close')
  expect(onClose).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Brand is required')).toBeNull()
})

it('can be closed when its view changes just as it begins to take touches', async () => {
  const { setView } = await show({ view: 'mqEducational' })
  await act(() => setView({ view: 'listing', props: { action: 'Listing' } }))
  // Both happen inside one act: the delay of the Listing view runs out, and the view changes
  // before the popup has rendered again. If the new view then missed its own delay, Close would
  // stay dead after settling.
  await act(() => {
    jest.advanceTimersByTime(DOUBLE_TAP_MS)
    setView({ view: 'formErrors', props: { errors: [{ message: 'Brand is required' }] } })
  })
  await settle()
  await press('Close')
  expect(screen.queryByTestId('popup')).toBeNull()
})

it('closes the progress sheet on the way to the marketplaces', async () => {
  await show({ view: 'delisting', props: { action: 'Delisting' } })
  await press('Marketplaces')
  // The sheet must be gone as well as the screen opened, since it would otherwise cover the
  // marketplaces.
  expect(mockNavigation.navigate).toHaveBeenCalledWith('MarketplaceFormSelector')
  expect(screen.queryByTestId('popup')).toBeNull()
})

it('offers the actions that have a function, and runs only those that are not disabled', async () => {
  // One case of each kind: markAsSold can run, viewListing has no function and is not offered, and
  // delist has one but is disabled.
  const actions = { markAsSold: jest.fn(), viewListing: undefined, delist: jest.fn() }
  await show({
    view: 'moreActions',
    props: { marketplaceID: 'shopify', status: 'listed', actions, disabledActions: ['delist'] },
  })
  expect(screen.getByText(/^To Delist and Delist & Relist, please continue/)).toBeOnTheScreen()
  expect(screen.queryByText('View Listing')).toBeNull()

  // The button is found but disabled, so this press must change nothing.
  await press('Delist Item')
  await press('Mark as Sold')
  expect(actions.delist).not.toHaveBeenCalled()
  expect(actions.markAsSold).toHaveBeenCalledWith({ source: 'item_form' })
})

// Walks through the obstacles in turn, in one popup: a bad address, an expired connection, a
// refusal by the handler, and at last success.
it('marks an item as listed only with a listing address, a connection and the answer of the handler', async () => {
  const markAsListed = jest.fn()
  const listing = { listingURL: `${marketplaceOrigins.grailed}/listings/123-jacket`, listingID: '123' }
  async function submit(address: string) {
    await userEvent.paste(screen.getByLabelText('listing URL'), address)
    await press('Mark as Listed')
  }
  await show({ view: 'moreActions', props: { marketplaceID: 'grailed', actions: { markAsListed } } })
  await press('Mark as Listed')
  // Mark as Listed has swapped the view, and the new one needs its own delay before it can be
  // pressed.
  await settle()

  // The bare origin belongs to the right marketplace but points to no listing.
  await submit(marketplaceOrigins.grailed)
  expect(screen.getByText('Please add a valid listing URL.')).toBeOnTheScreen()

  mockConnection.status = 'expired'
  await submit(listing.listingURL)
  expect(screen.getByText(/account is not linked/)).toBeOnTheScreen()
  // The connection is checked before the handler is asked.
  expect(mockHandler.getMarkAsListedData).not.toHaveBeenCalled()

  mockConnection.status = 'connected'
  // The first call is refused and later ones succeed, so the same address fails once and then
  // passes.
  mockHandler.getMarkAsListedData
    .mockRejectedValueOnce(new TralixError('Not your listing'))
    .mockResolvedValue(listing)
  await submit(listing.listingURL)
  expect(screen.getByText('Not your listing')).toBeOnTheScreen()
  expect(markAsListed).not.toHaveBeenCalled()

  // The spaces around the address must be trimmed before it reaches the handler.
  await submit(` ${listing.listingURL} `)
  expect(mockHandler.getMarkAsListedData).toHaveBeenLastCalledWith(
    expect.objectContaining({
      listingURL: listing.listingURL,
      cookies: 'session=1',
      userAgent: 'Phone',
      countryCode: 'US',
    }),
  )
  // Comparing the whole list of calls shows that the function ran once, with the handler's answer
  // and no further argument.
  expect(markAsListed.mock.calls).toEqual([[listing]])
})
