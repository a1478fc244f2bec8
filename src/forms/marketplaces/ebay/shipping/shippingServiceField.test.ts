/*
 * Checks the eBay shipping service row site by site, with "constructor" standing for a key that
 * every plain object inherits and that must not pass for a site.
 */
import { shippingServiceField } from './shippingServiceField'

test.each([
  ['US', 'Flat', 92],
  ['US', 'Calculated', 33],
  ['UK', 'Flat', 82],
  ['UK', 'Calculated', 0],
  ['Italy', 'Flat', 58],
  ['Italy', 'Calculated', 1],
  ['Spain', 'Flat', 42],
  ['Spain', 'Calculated', 0],
  ['US', '', 0],
  ['Germany', 'Flat', 0],
  ['constructor', 'Flat', 0],
  [undefined, 'Flat', 0],
])(
  'the site %s with the cost type "%s" offers %i services, told apart by their labels',
  (site, type, count) => {
    const { options = [], helperText } = shippingServiceField(site, type)

    expect(options).toHaveLength(count)
    expect(new Set(options.map(({ label }) => label)).size).toBe(count)
    // A helper text has to appear exactly when the list is empty.
    expect(Boolean(helperText)).toBe(count === 0)
  },
)
