/*
 * Builds the document of a new profile from its arguments, without reading or writing any store.
 */
import type { UserData } from '../UserData'

const CAMPAIGN_KEYS = ['utm_campaign', 'utm_content', 'utm_medium', 'utm_source', 'utm_term', 'fbclid']

export function prepareNewUserData(
  {
    firstName,
    lastName,
    email,
    countryCode,
  }: Pick<UserData, 'firstName' | 'lastName' | 'email' | 'countryCode'>,
  campaignParameters: Record<string, string | undefined> = {},
  referralInfo: { referral?: unknown; affiliate?: { id?: string } } = {},
  createdAt = new Date(),
): UserData {
  // Pairs without a value drop out before decoding, so { utm_source: 'spring%20sale' } gives the
  // single pair utm_source, 'spring sale'. An empty list leaves the campaign field out of the
  // profile.
  const campaign = [
    ...CAMPAIGN_KEYS.map((key) => [key, campaignParameters[key]]),
    ['via_rewardful', campaignParameters.via || referralInfo.affiliate?.id],
  ].flatMap(([key, value]) => (value ? [[key, decodeURIComponent(value)]] : []))

  // A document may hold no `undefined`, so what is missing is left out.
  return {
    firstName,
    lastName,
    createdAt: createdAt.getTime(),
    ...(email && { email }),
    ...(referralInfo.referral ? { referral: referralInfo.referral } : {}),
    ...(campaign.length > 0 && { campaign: Object.fromEntries(campaign) }),
    ...(countryCode && { countryCode }),
  }
}
