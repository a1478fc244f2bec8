import type { CountryCode } from '#/core/settings/regions'

/** The profile document `users/{uid}`. */
export interface UserData {
  firstName: string
  lastName: string
  email?: string
  /** Milliseconds since 1970. */
  createdAt: number
  countryCode?: CountryCode
  campaign?: Record<string, string>
  referral?: unknown
  /** A profile without it counts as incomplete. */
  customerID?: string
  /** Stands in for the account's identifier at the flag service. */
  crossEnvUserId?: string
  /** The beta features that the seller accepted, by flag code. */
  flags?: Record<string, { value: boolean; date: string }>
  /** Default listing values, by marketplace identifier and "general". */
  marketplaceDefaults?: Record<string, Record<string, unknown>>
  lastItemsMigration?: { analyticsVersion?: string; inventoryVersion?: string }
  testUserFeatures?: Record<string, unknown>
  testUserType?: string
  accountId?: string
}

/** The signed-in seller. Until the profile arrives, only what the account knows is there. */
export interface SessionUser extends Partial<UserData> {
  uid: string
}

/** The document `users/{uid}/meta/settings`. */
export interface UserSettings {
  shopify?: { adminStoreUrl?: string }
  [setting: string]: unknown
}

export interface ServiceKeys {
  elasticsearch?: { userRoleApiKey?: string }
}
