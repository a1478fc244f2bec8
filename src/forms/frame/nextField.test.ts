/*
 * Checks which row follows a given field on its form's walk, with a fixed set of rows registered
 * in a rendered form.
 */
import { noop } from 'es-toolkit'
import { renderInForm } from '#/forms/values/renderInForm.testing'
import { useNextField, useNextFieldRegister } from './nextField'

/**
 * Price is registered before labels although its order is higher, so the result must come from the
 * orders. The two locked rows at 4 and 5 must be passed over, which takes title at 3 to labels at
 * 6.
 */
function useRows() {
  useNextFieldRegister({ type: 'text', name: 'generalDetails.price', order: 200 }, noop)
  useNextFieldRegister({ type: 'text', name: 'labels', order: 6 }, noop)
  useNextFieldRegister({ type: 'text', name: 'generalDetails.sku', order: 4, readonly: true }, noop)
  useNextFieldRegister({ type: 'text', name: 'generalDetails.cost', order: 5, disabled: true }, noop)
  useNextFieldRegister({ type: 'text', name: 'listings.ebay.overrides.sku', order: 4 }, noop)
}

// The Etsy and markAsSold cases have no rows on their own walks, so nothing follows, whatever the
// other walks hold.
test.each([
  ['generalDetails.title', 3, 'labels'],
  ['generalDetails.price', 200, undefined],
  ['generalDetails.title', undefined, undefined],
  ['listings.ebay.overrides.title', 3, 'listings.ebay.overrides.sku'],
  ['listings.etsy.overrides.title', 3, undefined],
  ['markAsSold.quantitySold', 3, undefined],
])('after %s at place %s comes %s', async (name, order, next) => {
  const { result } = await renderInForm(() => {
    useRows()
    return useNextField(order, name)
  }, {})
  expect(result.current?.name).toBe(next)
})
