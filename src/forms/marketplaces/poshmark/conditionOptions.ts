import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import type { MarketplaceConnectionRecord } from '#/marketplaces/connections/store/MarketplaceConnectionRecord'

const BOUTIQUE = 'ret'

const CONDITIONS: readonly DropdownOption[] = [
  { value: 'nwt', label: 'Yes' },
  { value: BOUTIQUE, label: 'Yes & Add To Boutique' },
  { value: 'not_nwt', label: 'No' },
]

export const getConditionOptions = (hasBoutique: boolean) =>
  CONDITIONS.filter(({ value }) => hasBoutique || value !== BOUTIQUE)

/** Only the account tells of a certification. While it is not known, a stored boutique choice stands. */
export function offersBoutique(connection: MarketplaceConnectionRecord | undefined, condition: unknown) {
  return connection?.user ? Boolean(connection.extras?.hasBoutiqueCertification) : condition === BOUTIQUE
}
