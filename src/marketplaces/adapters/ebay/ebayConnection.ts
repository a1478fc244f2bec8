/*
 * Reads the stored eBay connection from Firestore and shapes it into an account with the extras
 * that listing needs. There are two ways in: getEbayUser refuses a revoked or missing connection
 * and adds the policies from the back end, while the other gives whatever is stored. Both go
 * through extractUserInfo, which fills the gaps with defaults.
 */
import { doc, type Firestore, getDoc } from 'firebase/firestore'
import { MarketplaceConnectionExpiredError, MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { ConnectedAccount } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { connectionPath } from '#/marketplaces/shared/connectionPath'
import { type BusinessPolicies, fromDbCached, getEbayInitBusinessPolices } from './businessPolicies'

type EbayStoreCategory = { id: string | number; name: string }

type EbayDocument = {
  user?: {
    UserID?: string
    Email?: string
    Site?: string
    SellerInfo?: { PaymentMethod?: string }
    BusinessRole?: string
    /**
     * Only the text "true" counts as opted in; a boolean true does not.
     */
    BusinessPoliciesSellerOptedIn?: { optedIn?: unknown }
    Store?: { Categories?: EbayStoreCategory[] }
  }
  token?: { revoked?: boolean; refresh_token_expires_in_date?: number }
}

export type EbayExtras = {
  hasPaypal: boolean
  isFullBusinessRole: boolean
  hasBusinessPolices: boolean
  /** When the refresh token runs out, in epoch milliseconds; 0 when that is not known. */
  tokeExpiresIn: number
  businessPolicies: BusinessPolicies
  Store: { Categories: EbayStoreCategory[] }
  countryCode: string
}

type EbayConnection = ConnectedAccount<EbayExtras>

export async function getEbayUser(context: MarketplaceHandlerContext): Promise<EbayConnection> {
  const stored = await context.getFirebaseDoc<EbayDocument>(connectionPath(context.userId, 'ebay'))
  // Comes before the test for a user, so a revoked connection is reported as expired even when its
  // user details are gone.
  if (stored?.token?.revoked) throw new MarketplaceConnectionExpiredError({ marketplace: 'ebay' })
  if (!stored?.user?.UserID) throw new MarketplaceUserNotLoggedInError({ marketplace: 'ebay' })

  const connection = extractUserInfo(stored)
  // The policies are fetched only after both checks have passed, and they replace the empty ones
  // from extractUserInfo. If that request fails, the whole call fails.
  return { ...connection, extras: { ...connection.extras, businessPolicies: await fromDbCached(context) } }
}

/** The stored connection as it stands: unchecked, and without the business policies. */
export async function getEbayConnectionFromFirestore(
  userId: string | undefined,
  firestore: Firestore,
): Promise<EbayConnection | null> {
  if (!userId) return null
  const stored = (await getDoc(doc(firestore, connectionPath(userId, 'ebay')))).data()
  // A missing document gives null, but a document without a user still gives a connection, with an
  // empty identifier.
  return stored ? extractUserInfo(stored) : null
}

function extractUserInfo({ user, token }: EbayDocument): EbayConnection {
  const id = user?.UserID ?? ''
  // Zero stands for unknown, and the test below asks for more than zero, so a connection without a
  // date is never marked expired. With a date, the status is added once the clock has passed it;
  // otherwise the key is absent.
  const tokeExpiresIn = token?.refresh_token_expires_in_date ?? 0
  return {
    user: { id, email: user?.Email ?? '', username: id },
    extras: {
      hasPaypal: user?.SellerInfo?.PaymentMethod === 'PayPal',
      isFullBusinessRole: user?.BusinessRole === 'FullMarketPlaceParticipant',
      hasBusinessPolices: user?.BusinessPoliciesSellerOptedIn?.optedIn === 'true',
      tokeExpiresIn,
      businessPolicies: getEbayInitBusinessPolices(),
      Store: { Categories: user?.Store?.Categories ?? [] },
      countryCode: user?.Site ?? 'US',
    },
    ...(tokeExpiresIn > 0 && Date.now() > tokeExpiresIn && { status: 'expired' }),
  }
}
