import type { UserLabel } from '#/model/UserLabel'

/** Marks items of several units. Every seller's copy has this same identifier. */
export const defaultMQLabel: UserLabel = {
  id: 'qwPgwT9t9vPgi2FgEaOf',
  name: 'Multi Quantity',
  color: '#4852e8',
}
