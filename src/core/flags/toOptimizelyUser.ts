/*
 * Turns the session profile into the user that the flag client posts to the service. The id comes
 * from the profile, and the attributes merge what the caller passes, here the device data, with
 * what the profile tells. FeatureFlagProvider runs this when the profile changes and hands the
 * result to setUser.
 */
import type { SessionUser } from '#/core/session/UserData'
import type { FlagUser } from './createFlagClient'

/** The search-index migrations that a profile without a record of its own is taken to have. */
const ANALYTICS_MIGRATION_VERSION = '2'
const INVENTORY_MIGRATION_VERSION = '5'

/**
 * The order of the spreads decides who wins. Test features come first, so a feature named email is
 * overwritten by the profile's own email, even by its '' default.
 */
function normalizeUserAttributes(profile: SessionUser): Record<string, unknown> {
  const { testUserFeatures, testUserType, lastItemsMigration, accountId } = profile
  return {
    ...testUserFeatures,
    ...(testUserType && { testUserType }),
    analyticsESMigrationVersion: Number(lastItemsMigration?.analyticsVersion || ANALYTICS_MIGRATION_VERSION),
    inventoryESMigrationVersion: Number(lastItemsMigration?.inventoryVersion || INVENTORY_MIGRATION_VERSION),
    experiments: Object.entries(testUserFeatures ?? {})
      .filter(([, value]) => value === true)
      .map(([name]) => name)
      .join(','),
    countryCode: profile.countryCode || 'US',
    createdAt: profile.createdAt ?? '',
    email: profile.email ?? '',
    ...(accountId && { accountID: accountId }),
  }
}

/**
 * Without a uid the result has no id, which the flag client treats as known at once with every
 * flag off. The profile's attributes are spread last and so override extraAttributes of the same
 * name.
 */
export function toOptimizelyUser(profile: SessionUser | undefined, extraAttributes = {}): FlagUser {
  if (!profile?.uid) return {}
  return {
    id: profile.crossEnvUserId || profile.uid,
    attributes: { ...extraAttributes, ...normalizeUserAttributes(profile) },
  }
}
