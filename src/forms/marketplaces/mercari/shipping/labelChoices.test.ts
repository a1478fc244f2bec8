/*
 * Checks which Mercari labels a parcel is offered and what becomes of a label that is already
 * stored. The first table runs weights, volumes and category paths through
 * getShippingCarrierItems; the other tests go through labelChoices, with a list of Mercari's or
 * without one.
 */
import { findShippingClass } from '#/model/shipping/shippingCarriers'
import type { ShippingLabel } from '#/model/shipping/shippingClassChoice'
import { getShippingCarrierItems, labelChoices } from './labelChoices'

/**
 * The ids offered when neither weight nor volume rules out a light class. Their order counts, as
 * toEqual compares arrays by position.
 */
const LIGHTEST = [1864, 1961, 1986, 1906, 1931]
const BOOK = ['Books', 'Fiction Books', 'Mystery']
const CARD = ['Toys', 'Sports TRADING CARDS', 'Singles']

// An empty id list means that no class takes the parcel: 800 oz still yields two labels, 801 oz
// none.
test.each([
  [0, 0, [], LIGHTEST],
  [3, 0, [], LIGHTEST],
  [10, 500, [], [1866, 1965, 1989, 1910, 1933]],
  [32, 0, [], [1868, 1964, 1989, 1909, 1934]],
  [161, 2000, [], [1973, 1918]],
  [10, 5000, [], [1983, 1928]],
  [800, 0, [], [1985, 1930]],
  [801, 0, [], []],
  [20, 0, BOOK, [1868, 1964, 1989, 1909, 1934, 1939]],
  [1, 0, CARD, [...LIGHTEST, 1958]],
  [2, 0, CARD, [...LIGHTEST, 1959]],
  [4, 0, CARD, LIGHTEST],
  [3, 20, CARD, LIGHTEST],
  [1, 0, ['Trading Cards'], LIGHTEST],
])('the table’s labels for %d oz and %d cubic inches of %j', (weight, volume, displayPath, ids) => {
  const options = getShippingCarrierItems({ weight, volume, category: { displayPath } })
  expect(options.map(({ value }) => value)).toEqual(ids.map(String))
})

/**
 * Copies class 1864 under another id. The copies share carrier and handling unless `changes` says
 * otherwise, which is why 2002 drops out behind 2001 while 2003 stays.
 */
const live = (id: number, changes?: Partial<ShippingLabel>) =>
  ({ ...findShippingClass(1864), id, ...changes }) as ShippingLabel

test('of Mercari’s list the first class of each carrier and handling is offered', () => {
  const list = [live(2001), live(2002), live(2003, { handlingType: 'pack_and_ship', fee: 1200 })]
  expect(labelChoices('', { weight: 3, volume: 0 }, list).options).toEqual([
    { value: '2001', label: 'USPS Ground Advantage / 1 - 7 days / $ 4.39 / 0.25 lb' },
    { value: '2003', label: 'USPS Ground Advantage / 1 - 7 days / $ 12.00 / 0.25 lb / Packaging included' },
  ])
})

// An undefined list has the table judge the label, and '' means that the label is dropped. At 3 oz
// '1581' turns into '1864'; at 32 oz that class is too light, so nothing is kept.
test.each([
  ['too light a class goes', '1864', 32, 0, undefined, ''],
  ['too small a class goes', '1906', 3, 500, undefined, ''],
  ['a class that is not its carrier’s first stays', '1887', 32, 0, undefined, '1887'],
  ['an earlier identifier becomes the present one', '1581', 3, 0, undefined, '1864'],
  ['an earlier identifier of too light a class goes', '1581', 32, 0, undefined, ''],
  ['one that the table lacks waits for Mercari', '2002', 3, 0, undefined, '2002'],
  ['one in Mercari’s list stays', '2002', 3, 0, [live(2001), live(2002)], '2002'],
  ['one that Mercari’s list lacks goes', '1864', 3, 0, [live(2001)], ''],
  ['an empty list of Mercari’s judges nothing', '1864', 32, 0, [], '1864'],
])('a stored label: %s', (_, stored, weight, volume, list, kept) => {
  const { value, options } = labelChoices(stored, { weight, volume }, list)
  expect(value).toBe(kept)
  // The editor drops a value that is not among its options.
  expect(options.some((option) => option.value === value)).toBe(kept !== '')
})
