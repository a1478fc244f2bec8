/**
 * Holds the carriers with their sender's address and parcel sizes, which the account calls list
 * and a posted product is checked against. Sizes are written as short rows that become objects, so
 * the order within a row matters: 'usps-s', 'Small', 'Tops and accessories', 'Under 12 oz', 6.49
 * gives the id usps-s and the cost 6.49.
 */
type Size = [id: string, title: string, fits: string, maxWeight: string, cost: number]

const sizes = (...rows: Size[]) =>
  rows.map(([id, title, subtitle, maxWeight, cost]) => ({ id, title, subtitle, maxWeight, cost }))

/** The one carrier of each country, with the address that every seller has there. */
export const CARRIERS = [
  {
    id: 'USPS',
    name: 'USPS',
    currency: 'USD',
    from: {
      id: 4101,
      address: '12 Alder Street',
      city: 'Portland',
      postalCode: '97214',
      state: 'OR',
      country: 'US',
    },
    sizes: sizes(
      ['usps-s', 'Small', 'Tops and accessories', 'Under 12 oz', 6.49],
      ['usps-m', 'Medium', 'Jeans and light jackets', 'Under 1 lb', 7.99],
      ['usps-l', 'Large', 'Coats and shoes', 'Under 2 lb', 11.99],
    ),
  },
  {
    id: 'MY_HERMES',
    name: 'Evri',
    currency: 'GBP',
    from: {
      id: 4402,
      address: '7 Brick Lane',
      city: 'London',
      postalCode: 'E1 6AN',
      state: '',
      country: 'GB',
    },
    sizes: sizes(
      ['evri-s', 'Small', 'Tops and accessories', 'Up to 1 kg', 2.99],
      ['evri-m', 'Medium', 'Jeans, jackets and shoes', 'Up to 2 kg', 3.99],
      ['evri-l', 'Large', 'Coats and bundles', 'Up to 5 kg', 5.99],
    ),
  },
]

/**
 * The id may be missing, as when a query lacks it. No carrier matches then, and the result is
 * undefined.
 */
export const carrierWithId = (id?: string) => CARRIERS.find((carrier) => carrier.id === id)
