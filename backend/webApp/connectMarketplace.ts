import type { Backend } from '../Backend'
import type { Seller } from '../Seller'
import type { SiteAccount } from '../sites/frame/SiteAccounts'

export interface Consent {
  /** The user name or e-mail address at the marketplace. */
  username: string
  /** The seller's country, in the app's writing. */
  country: string
  /** eBay alone. */
  businessPolicies?: boolean
}

const EBAY_TOKEN_LIFETIME_MS = 547 * 24 * 60 * 60 * 1000

const CONNECTION_DOCUMENTS = {
  ebay: ({ username, email }, { country, businessPolicies = false }) => ({
    user: {
      UserID: username,
      Email: email,
      Site: country === 'UK' ? 'UK' : 'US',
      SellerInfo: { PaymentMethod: 'ManagedPayments' },
      BusinessRole: 'FullMarketPlaceParticipant',
      BusinessPoliciesSellerOptedIn: { optedIn: String(businessPolicies) },
      Store: {
        Categories: [
          { id: 101, name: 'Coats and Jackets' },
          { id: 102, name: 'Shoes and Bags' },
        ],
      },
    },
    token: { revoked: false, refresh_token_expires_in_date: Date.now() + EBAY_TOKEN_LIFETIME_MS },
  }),
  etsy: ({ id, username, email }, { country }) => ({
    countryCode: country === 'UK' ? 'GB' : 'US',
    user: {
      userID: id,
      email,
      loginName: username,
      shops: [{ shopId: 1, shopName: `${username}'s shop` }],
      shippingTemplates: [
        { shippingTemplateID: 55, title: 'Standard' },
        { shippingTemplateID: 56, title: 'Express' },
      ],
      returnPolicies: [
        { return_policy_id: 9, accepts_returns: true, accepts_exchanges: true, return_deadline: 30 },
        { return_policy_id: 10, accepts_returns: false, accepts_exchanges: false },
      ],
    },
  }),
  whatnot: ({ id, username, email }, { country }) => ({
    user: { id, username, email },
    ...(country === 'UK'
      ? { countryCode: 'GB', currencyCode: 'GBP' }
      : { countryCode: 'US', currencyCode: 'USD' }),
  }),
} satisfies Record<string, (account: SiteAccount, consent: Consent) => object>

export type WebAppMarketplace = keyof typeof CONNECTION_DOCUMENTS

export function isWebAppMarketplace(name: string): name is WebAppMarketplace {
  return Object.hasOwn(CONNECTION_DOCUMENTS, name)
}

/** What the real web app does once the marketplace has let the seller in: it writes the connection document. */
export function connectMarketplace(
  { documents, siteAccounts }: Backend,
  { uid, region }: Seller,
  marketplaceID: WebAppMarketplace,
  consent: Consent,
): void {
  const account = siteAccounts.open(marketplaceID, consent.username)
  siteAccounts.endExpiry(account)
  documents[region].set(`users/${uid}/connections/${marketplaceID}`, {
    marketplaceID,
    ...CONNECTION_DOCUMENTS[marketplaceID](account, consent),
  })
}
