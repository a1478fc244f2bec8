/*
 * Answers the two calls that list shipping discounts: one for a post at a given price, one for
 * offers to buyers. Both build their answer from `DISCOUNTS`, whose keys are also the discount ids
 * that other calls accept.
 */
import { Hono } from 'hono'
import { formatDollars } from '../frame/formatDollars'
import type { SiteListings } from '../frame/SiteListings'
import { ownPost, type PoshmarkEnv } from './signedIn'

/** In dollars: what the seller pays of the shipping, and the lowest price at which that is allowed. */
export const DISCOUNTS = {
  '5ff7647a5d29bbebfa25f9d0': { label: '$5.95 Shipping', cost: 2.02, minPrice: 6 },
  '5ff7647a5d29bbebfa25f9d1': { label: '$4.99 Shipping', cost: 2.98, minPrice: 7 },
  '5ff7647a5d29bbebfa25f9d2': { label: 'FREE Shipping', cost: 7.97, minPrice: 12 },
}

const DISCOUNTS_PATH = '/vm-rest/users/:userId/seller_shipping_discounts'

export function discountCalls(listings: SiteListings) {
  return new Hono<PoshmarkEnv>()
    .get(`${DISCOUNTS_PATH}/post`, (c) => {
      // Called only for its errors: a post that is missing, delisted or another seller's ends the
      // call.
      ownPost(listings, c.var.account, c.req.query('post_id'))
      // The price comes as JSON text, such as {"val":"10"}. Without it `val` is undefined, the
      // number is NaN, and each comparison with a minimum fails, so no discount is enabled.
      const { val } = JSON.parse(c.req.query('price_amount') ?? '{}')
      return c.json({ data: discountsAt(Number(val)) })
    })
    .get(`${DISCOUNTS_PATH}/offer`, (c) =>
      c.json({
        data: discountsAt(Number.POSITIVE_INFINITY),
        presentation: {
          shipping_discount_message:
            'Buyers like a shipping discount.<br><br>Its cost comes out of your earnings.',
        },
      }),
    )
}

/**
 * Options too dear for the price are listed too, but disabled. At 10 the ones with minimums 6 and
 * 7 are enabled and the one with 12 is not; an infinite price enables them all.
 */
function discountsAt(price: number) {
  return Object.entries(DISCOUNTS).map(([id, { label, cost, minPrice }]) => ({
    id,
    label,
    enabled: price >= minPrice,
    discount_amount: { val: cost.toFixed(2), currency_code: 'USD', currency_symbol: '$' },
    footer_message: `${formatDollars(cost)} will be deducted from your earnings.`,
  }))
}
