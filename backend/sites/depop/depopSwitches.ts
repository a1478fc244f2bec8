/*
 * Lists the faults that can be switched on for Depop. An entry with only a label takes effect
 * where the site's code calls takeRefusal with the same key, so the two must be renamed together.
 * The others bring their own request and answer.
 */
import type { SiteSwitch } from '../frame/Refusal'
import { DepopError } from './DepopError'

export const depopSwitches: Record<string, SiteSwitch> = {
  newHomePage: { label: 'Home page in its newer form' },
  homePageWithoutData: { label: 'Home page without its data' },
  noPayments: { label: 'Neither PayPal nor Stripe' },
  noAddresses: { label: 'No address to ship from' },
  variantSetRetired: { label: 'The category has lost its size set' },
  variantError: {
    label: 'Error in the variants',
    request: 'POST /api/v2/products',
    answer: () => new DepopError('non_field_errors: variant does not belong to the set').toResponse(),
  },
  listingNotFound: {
    label: 'Listing not found at delisting',
    request: 'DELETE',
    // This body nests its message under error, unlike the flat record that DepopError makes.
    answer: () => Response.json({ error: { message: 'Listing not found' } }, { status: 400 }),
  },
}
