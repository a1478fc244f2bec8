/*
 * Checks what a sale does to an item listed on eBay and Mercari. Each case gives the stock, the
 * eBay quantity and the choices that differ from selling one managed unit on eBay, and expects a
 * line of text for the resulting table.
 */
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import { type SaleChoices, saleOutcome } from './saleOutcome'

test.each<[string, stock: string, onEbay: string, Partial<SaleChoices>, table: string]>([
  ['one of three', '3', '3', {}, 'ebay listed 2, mercari listed 1'],
  [
    'one on Mercari, to be relisted',
    '3',
    '3',
    { place: 'mercari', shouldRelistCheck: true },
    'ebay listed 2, mercari listed 1',
  ],
  ['one on Mercari, not to be relisted', '3', '3', { place: 'mercari' }, 'ebay listed 2, mercari sold 0'],
  [
    'the last one on Mercari',
    '1',
    '1',
    { place: 'mercari', shouldRelistCheck: true },
    'ebay delisted 0, mercari sold 0',
  ],
  ['one, unmanaged', '3', '3', { manageMQCheck: false }, 'ebay listed 3, mercari listed 1'],
  [
    'all, unmanaged',
    '3',
    '3',
    { manageMQCheck: false, quantitySold: 3 },
    'ebay delisted 0, mercari delisted 0',
  ],
  ['the last one of a listing that offers more', '1', '5', {}, 'ebay delisted 0, mercari delisted 0'],
  ['one of an unreadable stock', 'some', '1', {}, 'ebay sold 0, mercari delisted 0'],
])('selling %s', (_, stock, onEbay, choices, table) => {
  const item = getInitFormValues()
  const { ebay, mercari } = item.listings
  item.generalDetails.quantity = stock
  ebay.overrides.quantity = onEbay
  // Both listings share one status object, which is fine as nothing here changes it. Mercari's own
  // quantity is left at its initial value, which reads as 1.
  ebay.status = mercari.status = { listed: true }

  const outcome = saleOutcome(item, { place: 'ebay', quantitySold: 1, manageMQCheck: true, ...choices })

  // Sorted, so that the order of the listings in the item does not matter.
  const rows = outcome.newListingsQuantity.map((row) => `${row.marketplace} ${row.status} ${row.quantity}`)
  expect(rows.sort().join(', ')).toBe(table)
})
