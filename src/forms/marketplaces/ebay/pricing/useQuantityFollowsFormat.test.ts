/*
 * Checks the quantity an eBay listing offers as its format changes, using a real form whose
 * override starts at 2.
 */
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { useQuantityFollowsFormat } from './useQuantityFollowsFormat'

// In the first row, 2 survives because no auction came before; the auction then gives 1, and
// leaving it restores the stock of 3. An empty stock stays 0 even in an auction.
test.each([
  { stock: '3', auctions: [false, true, false], quantities: ['2', '1', '3'] },
  { stock: '3', auctions: [true], quantities: ['1'] },
  { stock: '0', auctions: [true], quantities: ['0'] },
])('with $stock in stock, auction $auctions offers $quantities', async ({ stock, auctions, quantities }) => {
  let isAuction = auctions[0] === true
  const { form, rerender } = await renderInForm(() => useQuantityFollowsFormat(isAuction), {
    generalDetails: { quantity: stock },
    listings: { ebay: { overrides: { quantity: '2' } } },
  })

  const offered = []
  // The loop assigns the outer variable that the rendered hook reads, so each rerender sees the
  // next format.
  for (isAuction of auctions) {
    await rerender(undefined)
    offered.push(form.getValues('listings.ebay.overrides.quantity'))
  }
  expect(offered).toEqual(quantities)
})
