/*
 * Fills the gaps in a user record, so that the name, email, country and creation time are present
 * even for a sparse profile.
 */
import type { SessionUser } from './UserData'

export function displayName({ firstName, lastName }: SessionUser): string {
  // Absent or empty parts drop out before joining, so a missing last name leaves no trailing
  // space.
  return [firstName, lastName].filter(Boolean).join(' ')
}

/** The seller as the outside services know them. */
export function userIdentity(user: SessionUser) {
  const email = user.email ?? ''
  const fullName = displayName(user) || email
  return {
    ...user,
    countryCode: user.countryCode || 'US',
    email,
    fullName,
    name: fullName,
    createdAt: new Date(user.createdAt ?? Date.now()).toISOString(),
  }
}
