/*
 * Checks the status moves of the item store by running its reducer directly, then the selectors
 * bound to states made by hand, with no React around them. The table sets actions that arrive
 * after the status has moved on beside ordinary loads. The other tests check the sales totals and
 * the identity of the form data.
 */
import type { UnknownAction } from '@reduxjs/toolkit'
import { TralixError } from '#/core/errors/TralixError'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import { bindItemSelectors } from './itemSelectors'
import { getInitialState, type ItemStoreStatus, slice } from './itemState'

const { actions, reducer } = slice
const item = { ...getInitFormValues(), itemID: 'i1' }
/**
 * It asks for 'loaded', so a reducer that let it through would show in the row that must stay
 * 'new'.
 */
const failure = actions.onError({ status: 'loaded', error: new TralixError('No') })

test.each<[string, ItemStoreStatus, UnknownAction, ItemStoreStatus]>([
  ['a snapshot keeps the confirmation', 'saved', actions.initialize(item), 'saved'],
  ['an item without an identifier is new', 'loading', actions.initialize(getInitFormValues()), 'new'],
  ['a failed load', 'loading', actions.loadFailed(new TralixError('No')), 'idle'],
  ['a late failure', 'new', failure, 'new'],
  ['a save ends after its item was closed', 'idle', actions.saveEnds(), 'idle'],
  ["the last save's timer meets the next save", 'saving', actions.setLoaded(), 'saving'],
  ["the last save's timer meets a new item", 'new', actions.setLoaded(), 'new'],
])('%s', (_, status, action, expected) => {
  expect(reducer({ status, item }, action).status).toBe(expected)
})

test('sales are totalled by marketplace, and no item shows while the store is idle', () => {
  const sold = structuredClone(item)
  sold.listings.ebay.sales = [
    {
      marketplace: 'ebay',
      quantity: 2,
      price_sold: 30,
      product_cost: 4,
      marketplace_fees: 3,
      shipping_cost: null,
    },
  ]
  sold.listings.etsy.sales = [{ marketplace: 'etsy', quantity: 1, price_sold: 10 }]
  const open = bindItemSelectors(getInitialState(sold))
  // This state still holds the sold item, so the empty results below come from the idle status
  // alone.
  const idle = bindItemSelectors({ status: 'idle', item: sold })

  // The profit of 23 is 30 less 3 in fees and 4 in product cost; the null shipping cost counts as
  // 0.
  expect(open.saleSummary('ebay')).toEqual({
    quantity_sold: 2,
    total_incoming: 30,
    marketplace_fees: 3,
    shipping_expenses: 0,
    cost_of_goods: 4,
    total_profit: 23,
  })
  // With no marketplace named, 40 is eBay's 30 plus Etsy's 10.
  expect([open.saleSummary().total_incoming, open.isItemSold()]).toEqual([40, true])
  expect([idle.item(), idle.saleSummary().total_incoming, idle.isItemSold()]).toEqual([undefined, 0, false])
})

test("the form's data holds no status, and keeps its identity through a save", () => {
  // Both states must share the same item object, since the cache is keyed by it; an equal copy
  // would fail toBe.
  const formData = bindItemSelectors({ status: 'loaded', item }).formData()
  expect(formData.listings.ebay).not.toHaveProperty('status')
  expect(bindItemSelectors({ status: 'saved', item }).formData()).toBe(formData)
})
