/*
 * Fetches the seller's eBay policies from the back end and turns them into sorted options for
 * selection. The answer is grouped by kind, and each group is converted on its own and laid over
 * an empty set.
 */
import { sortAlphabetical } from '#/core/text/sortAlphabetical'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'

type PolicyOption = { value: string; label: string }

export type BusinessPolicies = Record<'payment' | 'shipping' | 'return', PolicyOption[]>

type Profile = { profileId?: string; profileName?: string; paymentInfo?: { paypalEmailAddress?: string } }

type ProfilesByKind = Record<string, Profile[] | undefined>

/**
 * Builds new lists on each call, so callers do not share arrays.
 */
export const getEbayInitBusinessPolices = (): BusinessPolicies => ({ payment: [], shipping: [], return: [] })

/** The back end's copy of the seller's policies. */
export async function fromDbCached({ apiClient }: WithApiClient): Promise<BusinessPolicies> {
  const { data } = await apiClient.get<ProfilesByKind | null>(
    '/api/marketplaces/ebay/business-polices/db-cached',
  )
  return parseBusinessPolicies(data)
}

function parseBusinessPolicies(body: ProfilesByKind | null): BusinessPolicies {
  // A kind whose value is not an array is skipped, and so keeps the empty list from the defaults.
  const kinds = Object.entries(body ?? {}).flatMap(([kind, profiles]) =>
    Array.isArray(profiles) ? [[kind, toOptions(kind, profiles)] as const] : [],
  )
  return { ...getEbayInitBusinessPolices(), ...Object.fromEntries(kinds) }
}

function toOptions(kind: string, profiles: Profile[]): PolicyOption[] {
  // A profile without an identifier yields no option, as there would be no value to select.
  const options = profiles.flatMap(({ profileId, profileName = '', paymentInfo }) => {
    const payPal = kind === 'payment' && paymentInfo?.paypalEmailAddress
    return profileId ? { value: profileId, label: payPal ? `${profileName} | ${payPal}` : profileName } : []
  })
  return sortAlphabetical(options, 'label')
}
