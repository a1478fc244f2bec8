/*
 * Runs the popup effects hook against hand-made item and popup contexts and checks which reactions
 * follow from a sequence of listing statuses. One helper renders the hook, feeds it the statuses
 * one render at a time, and turns the recorded mock calls into a list of names that the table
 * compares. The item's quantity, the open popup and the account's age are the conditions that
 * vary. The flag for a finished review lives in storage, outside the helper, so it carries over
 * from one run of the helper to the next within a test.
 */
import { renderHook } from '@testing-library/react-native'
import { requestReview } from 'expo-store-review'
import type { PropsWithChildren } from 'react'
import { PopupActionsContext, type PopupState, PopupStateContext } from '#/components/Popup/popupContexts'
import { day } from '#/core/dates/timeUnits'
import { updateUserCreatedAtMobile } from '#/core/session/accountAge'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { ItemStateContext } from '#/item/store/itemContexts'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { ListingStatusKey } from '#/model/item/ListingStatus'
import { usePopupEffects } from './usePopupEffects'

jest.mock('expo-store-review', () => ({ isAvailableAsync: async () => true, requestReview: jest.fn() }))
// The explainer counts as loaded and unseen throughout, which leaves the quantity to decide
// whether it is shown.
jest.mock('#/core/session/useMQEducationalModal', () => ({
  useMQEducationalModal: () => ({ state: 'loaded', data: { is_seen: false }, setSeen: jest.fn() }),
}))

const PROGRESS: PopupState = { view: 'listing', props: { marketplaceID: 'ebay', action: 'Listing' } }

/** Takes the eBay listing through the statuses, and tells what the seller gets to see. */
async function follow(
  statuses: ListingStatusKey[],
  { popup = PROGRESS, quantity = '1', accountDays = 31 } = {},
) {
  const actions = { setView: jest.fn(), removeView: jest.fn(), replaceView: jest.fn(), announce: jest.fn() }
  let status = statuses[0] ?? 'notListed'
  // The extra half day keeps the age clear of a day boundary while the test runs: 30 gives an
  // account 30.5 days old.
  updateUserCreatedAtMobile(Date.now() - (accountDays + 0.5) * day)
  jest.mocked(requestReview).mockClear()

  function wrapper({ children }: PropsWithChildren) {
    const item = getInitFormValues()
    item.generalDetails.quantity = quantity
    item.listings.ebay.status = { [status]: true }
    return (
      <ItemStateContext value={{ status: 'loaded', item }}>
        <PopupActionsContext value={actions}>
          <PopupStateContext value={popup}>{children}</PopupStateContext>
        </PopupActionsContext>
      </ItemStateContext>
    )
  }

  const { rerender } = await renderHook(usePopupEffects, { wrapper })
  // The loop assigns the outer `status`, which `wrapper` reads on each render. The first pass
  // repeats the initial status and so makes no transition.
  for (status of statuses) await rerender(undefined)
  const happened = {
    closed: actions.removeView,
    explainer: actions.announce,
    review: jest.mocked(requestReview),
  }
  // The names come in the order of the keys above, not in the order of the calls.
  return Object.entries(happened).flatMap(([name, { mock }]) => mock.calls.map(() => name))
}

beforeEach(() => getDefaultStorage().remove(DEFAULT_STORAGE_KEYS.IN_APP_REVIEW_DONE))

it.each<[ListingStatusKey[], Parameters<typeof follow>[1], string[]]>([
  [['delisted', 'queue', 'listing'], {}, []],
  [['notListed', 'listing', 'notListed'], { quantity: '2' }, ['closed']],
  [['notListed', 'listing', 'listed'], {}, ['closed', 'review']],
  [['queue', 'listed'], { quantity: '2' }, ['closed', 'explainer', 'review']],
  [['listing', 'listed'], { accountDays: 30 }, ['closed']],
  [['listing', 'listed'], { popup: { view: 'mqEducational' } }, []],
])('a listing that goes %j with %j', async (statuses, situation, expected) => {
  expect(await follow(statuses, situation)).toEqual(expected)
})

it('asks for a review only once', async () => {
  await follow(['listing', 'listed'])
  expect(await follow(['listing', 'listed'])).toEqual(['closed'])
})
