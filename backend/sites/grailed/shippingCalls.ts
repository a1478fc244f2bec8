/*
 * Gives a seller her postal addresses and the kinds of shipping label, both from fixed tables. An
 * address identifier is the account's id with the position from 1 appended, so account 57 has 571,
 * 572 and 573. Nothing is stored, and the same account gets the same identifiers each time, which
 * lets the check of a listing find the address again.
 */
import { Hono } from 'hono'
import type { SiteAccount } from '../frame/SiteAccounts'
import type { SiteEnv } from '../frame/SiteCalls'
import { forbidden } from './GrailedError'
import { signedIn } from './signedIn'

// biome-ignore format: one address a line
const PLACES = [
  { recipient_name: 'Home', line1: '12 Alder Street', city: 'Portland', state: 'OR', postal_code: '97214', country_code: 'US', eligible_for_grailed_label: true, verification_status: 'is_valid' },
  { recipient_name: 'Studio', line1: '480 Mill Lane', city: 'Salem', state: 'OR', postal_code: '97301', country_code: 'US', eligible_for_grailed_label: true, verification_status: 'unverified' },
  { recipient_name: 'Cabin', line1: '7 Harbour Road', city: 'Victoria', state: 'BC', postal_code: 'V8V 1A1', country_code: 'CA', eligible_for_grailed_label: false, verification_status: 'is_valid' },
]

/** Every account has the same three, under identifiers of its own. */
export const addressesOf = (account: Pick<SiteAccount, 'id'>) =>
  PLACES.map((place, index) => ({ id: Number(`${account.id}${index + 1}`), ...place }))

// biome-ignore format: one label a line
export const LABEL_TYPES = [
  { label_type: 'small', display_name: 'Small', weight_limit_text: 'up to 1 lb', seller_price: 8, description: 'T-shirts, caps, jewelry' },
  { label_type: 'medium', display_name: 'Medium', weight_limit_text: 'up to 5 lb', seller_price: 14, description: 'Jeans, jackets, sneakers' },
  { label_type: 'large', display_name: 'Large', weight_limit_text: 'up to 20 lb', seller_price: 22, description: 'Coats, boots, luggage' },
]

/**
 * These routes need nothing from the backend, so this is a ready app and not a function like the
 * other groups.
 */
export const shippingCalls = new Hono<SiteEnv>()
  .get('/api/users/:userId/postal_addresses', signedIn, (c) => {
    const { account } = c.var.signedIn
    // Both sides are strings, so the id in the path must match character for character.
    if (c.req.param('userId') !== account.id) throw forbidden('These are the addresses of another account.')
    // The switch empties this answer alone. The check of a listing calls addressesOf itself and
    // still accepts the three identifiers.
    return c.json({ data: c.var.takeRefusal('noAddresses') ? [] : addressesOf(account) })
  })
  .get('/api/config/shipping_label_types', signedIn, (c) => c.json({ data: LABEL_TYPES }))
