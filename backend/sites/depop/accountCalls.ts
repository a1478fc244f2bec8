/*
 * Answers the app's questions about a seller's payments, shipping choices, address and parcel
 * sizes. Nothing is stored here: the answers come from the CARRIERS table, the session and the
 * refusals switched on. The carrier id that the shipping preferences give out is the one that the
 * address and provider calls look up.
 */
import { Hono } from 'hono'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { CARRIERS, carrierWithId } from './carriers'
import { DepopError } from './DepopError'
import type { DepopEnv } from './signedIn'

const OWN_SHIPPING = {
  id: 'MANUAL',
  name: 'Manual',
  title: 'Arrange your own',
  subtitle: 'You choose the carrier and set the price',
  active: true,
}

/** How the seller is paid, and how she ships. */
export function accountCalls() {
  return new Hono<DepopEnv>()
    .get('/v1/sellerOnboarding/sellerStatus', (c) =>
      c.json({ payPal: { isConnected: false }, stripe: { isConnected: !c.var.takeRefusal('noPayments') } }),
    )
    .get('/v1/shipping-preferences', (c) => {
      // The country of the sender's address picks the carrier, so US gives USPS and GB gives
      // MY_HERMES. A missing header matches none and is refused.
      const carrier = CARRIERS.find(({ from }) => from.country === c.req.header('x-country-code'))
      if (!carrier) throw new DepopError('X-Country-Code not recognized')
      const label = {
        id: carrier.id,
        name: carrier.name,
        title: 'Depop Shipping',
        subtitle: 'A tracked label, paid for by the buyer',
        active: true,
        drop_off_info: { drop_off_locator_url: `${DEPOP.baseUrl}/drop-off` },
      }
      return c.json({ shipping_providers: [label, OWN_SHIPPING] })
    })
    .get('/v1/addresses', (c) => {
      const carrier = carrierWithId(c.req.query('providers'))
      // An unknown provider and a seller without an address look alike to the app: an empty 204,
      // not an empty list.
      if (!carrier || c.var.takeRefusal('noAddresses')) return c.body(null, 204)
      return c.json([{ ...carrier.from, name: c.var.session.account.username }])
    })
    .get('/v1/shipping-providers', (c) => {
      const { ids, itemCurrency: currency } = c.req.query()
      // Here ids is compared as one whole id, and the currency must fit too: USPS with GBP gives
      // an empty list.
      const providers = CARRIERS.filter((carrier) => carrier.id === ids && carrier.currency === currency)
      return c.json(
        providers.map(({ id, sizes }) => ({
          id,
          parcelSizes: sizes.map((size) => ({ ...size, cost: { amount: size.cost.toFixed(2), currency } })),
        })),
      )
    })
}
