/*
 * Checks that countries without fees of their own are quoted the US fee in dollars.
 */
import { describeEtsyFees } from './etsyFees'

test.each([
  ['US', '$0.20'],
  ['UK', '£0.16'],
  ['FR', '$0.20'],
  [undefined, '$0.20'],
])('a seller in %s is told a listing fee of %s', (country, fee) => {
  expect(describeEtsyFees(country)).toContain(`${fee} to publish a listing and a 6.5% transaction fee`)
})
